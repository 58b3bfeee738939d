/*
 * Builds the icons for fullscreen, picture in picture, casting and AirPlay, and picks the one that
 * fits the state of a connection. `ChromecastIcon` and `AirPlayIcon` hold no state: they map a
 * prop to one of the finished drawings. The cast and AirPlay variants share path strings, so their
 * common parts stay aligned.
 */
import { CastStates } from '../../../../tolvar/player/enums';
import { drawing, type IconProps } from './drawing';

/**
 * Draws one corner four times: as given, flipped across, flipped down and both. The numbers 448
 * and 512 are the size of the view box, so a point at (0, 192) also appears at (448, 192), (0,
 * 320) and (448, 320).
 */
const corners = (corner: string) =>
  ['1 0 0 1 0 0', '-1 0 0 1 448 0', '1 0 0 -1 0 512', '-1 0 0 -1 448 512'].map((place) => (
    <path key={place} transform={`matrix(${place})`} d={corner} />
  ));

export const EnterFullscreenIcon = drawing(
  'enter-fullscreen',
  '0 0 448 512',
  corners('M0 192V56a24 24 0 0 1 24-24h136v56H56v104z'),
);

export const ExitFullscreenIcon = drawing(
  'exit-fullscreen',
  '0 0 448 512',
  corners('M104 32h56v136a24 24 0 0 1-24 24H0v-56h104z'),
);

export const PictureInPictureIcon = drawing(
  'pip',
  '0 0 24 24',
  <path
    fillRule="evenodd"
    d="M3 3h18a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2H3a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2zm0 2v14h18V5zm8.5 6.5H19V17h-7.5z"
  />,
);

/**
 * This and the marks below begin with an absolute move, so they can be joined into one path or
 * drawn apart.
 */
const castScreen = 'M21 3H3a2 2 0 0 0-2 2v3h2V5h18v14h-7v2h7a2 2 0 0 0 2-2V5a2 2 0 0 0-2-2z';
const castMarks = [
  'M1 18v3h3a3 3 0 0 0-3-3z',
  'M1 14v2a5 5 0 0 1 5 5h2a7 7 0 0 0-7-7z',
  'M1 10v2a9 9 0 0 1 9 9h2a11 11 0 0 0-11-11z',
];

export const CastDisconnectedIcon = drawing(
  'cast-disconnected',
  '0 0 24 24',
  <path d={[castScreen, ...castMarks].join('')} />,
);

/**
 * The shared shapes are laid out on a grid of 24, so they are moved first and then enlarged. Their
 * top left (1, 3) goes to (0, 0) and their bottom right (23, 21) to (3498, 2862), which just fits
 * the view box.
 */
export const CastConnectedIcon = drawing(
  'cast-connected',
  '0 0 3499.1 2870.5',
  <path
    transform="scale(159) translate(-1 -3)"
    d={[castScreen, ...castMarks, 'M5 7v1.6a13 13 0 0 1 8.4 8.4H19V7z'].join('')}
  />,
);

/** Three layers, each with another mark alight; the stylesheet shows them in turn. */
export const CastConnectingIcon = drawing(
  'cast-connecting',
  '0 0 24 24',
  ['zero', 'one', 'two'].map((layer, lit) => (
    <g
      key={layer}
      className={`kq-icon--cast-state-${layer}`}
      stroke="none"
      fill="none"
      fillRule="evenodd"
    >
      <path fill="#fff" d={castScreen} />
      {castMarks.map((mark, index) => (
        <path key={mark} fill="#fff" opacity={index === lit ? undefined : '0.3'} d={mark} />
      ))}
    </g>
  )),
);

/**
 * `castState` is taken out of the props so that it doesn't end up as an attribute of the svg. No
 * state, or one other than the two tested, shows the disconnected icon.
 */
export function ChromecastIcon({ castState, ...props }: IconProps & { castState?: CastStates }) {
  if (castState === CastStates.CONNECTED) return <CastConnectedIcon {...props} />;
  if (castState === CastStates.CONNECTING) return <CastConnectingIcon {...props} />;
  return <CastDisconnectedIcon {...props} />;
}

const airPlayScreen =
  'M9 9h18a2 2 0 0 1 2 2v11a2 2 0 0 1-2 2h-2.6l-1.7-2H27V11H9v11h4.3l-1.7 2H9a2 2 0 0 1-2-2V11a2 2 0 0 1 2-2zM18 21.5l6.5 7.5h-13z';

export const AirPlayDisconnectedIcon = drawing(
  'air-play-disconnected',
  '7 9 22 20',
  <path d={airPlayScreen} />,
  { height: '100%' },
);

export const AirPlayConnectedIcon = drawing(
  'air-play-connected',
  '7 9 22 20',
  <path d={`${airPlayScreen}M11 13v7h14v-7z`} />,
  { height: '100%' },
);

/**
 * Hands nothing on to the drawing, so a class can't be set through this component.
 */
export const AirPlayIcon = ({ isAirPlaying }: { isAirPlaying?: boolean }) =>
  isAirPlaying ? <AirPlayConnectedIcon /> : <AirPlayDisconnectedIcon />;

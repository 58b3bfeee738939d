/*
 * Offers the languages of sound and subtitles in up to two lists, a list being left out when the
 * stream has no languages for it. What is ticked comes from `state`, and a press goes to
 * `playback`, so the menu keeps no choice of its own. On opening it moves focus to the first
 * ticked entry, and the back key closes it.
 */
import { useEffect, useLayoutEffect, useRef } from 'react';
import { BackHandler } from 'react-native';
import { requestFocus } from '../react-native/focus';
import styles from './controls.module.css';
import { Icon } from './Icon';
import type { Playback, PlaybackState } from './Playback';
import { nameOfLanguage } from './tracks';

/**
 * `index` is the place in the list of languages, which `playback` is given back; -1 turns
 * subtitles off.
 */
type Choice = { index: number; name: string };

type ListProps = {
  name: string;
  title?: string;
  choices: Choice[];
  chosen: number;
  onChoose: (index: number) => void;
};

const List = ({ name, title, choices, chosen, onChoose }: ListProps) => (
  <section className={styles.list} aria-label={title}>
    <h2 className={styles.listTitle}>{title}</h2>
    <div className={styles.choices}>
      {choices.map((choice) => (
        <button
          key={choice.index}
          type="button"
          className={styles.choice}
          aria-pressed={choice.index === chosen}
          data-focused="false"
          data-focus-key={`PLAYER_${name}-${choice.index}`}
          onClick={() => onChoose(choice.index)}
        >
          <span className={styles.tick}>{choice.index === chosen && <Icon name="check" />}</span>
          {choice.name}
        </button>
      ))}
    </div>
  </section>
);

type TracksMenuProps = {
  playback: Playback;
  state: PlaybackState;
  translations: Record<string, string>;
  onClose: () => void;
};

/** The languages of sound and subtitles. */
export function TracksMenu({ playback, state, translations, onClose }: TracksMenuProps) {
  const menu = useRef<HTMLDivElement>(null);

  useLayoutEffect(() => {
    // Read from the page once, on opening: later choices don't move the focus. Sound is listed
    // first, so its ticked entry gets the focus before that of the subtitles.
    const ticked = Array.from(menu.current?.querySelectorAll('[aria-pressed="true"]') ?? []);
    for (const choice of ticked) choice.scrollIntoView({ block: 'nearest' });
    const chosen = ticked[0] ?? menu.current;
    if (chosen) requestFocus(chosen);
  }, []);

  useEffect(() => {
    const handler = BackHandler.addEventListener('hardwareBackPress', () => {
      onClose();
      // True ends the key press here, so that handlers registered earlier don't act on it too.
      return true;
    });
    return () => handler.remove();
  }, [onClose]);

  const toChoices = (languages: string[], names: string[] = []) =>
    languages.map((code, index) => {
      // A track's own name is needed just where a code occurs twice. With codes en, en, fr and
      // names Stereo, Commentary, Main, the first two keep their names and the third is called
      // Français. Codes are compared as written, so "en" and "en-US" are two languages.
      const isAlone = languages.indexOf(code) === languages.lastIndexOf(code);
      const ownName = isAlone ? undefined : names[index];
      return { index, name: ownName || (nameOfLanguage(code) ?? translations.unknown ?? code) };
    });

  return (
    <div ref={menu} className={styles.menu} data-trap="up down left right">
      {state.audioLanguages.length > 0 && (
        <List
          name="AUDIO"
          title={translations.audioTracks}
          choices={toChoices(state.audioLanguages, state.audioNames)}
          chosen={state.audioIndex}
          onChoose={(index) => playback.chooseAudio(index)}
        />
      )}
      {state.subtitleLanguages.length > 0 && (
        <List
          name="SUBTITLES"
          title={translations.captions}
          choices={[
            { index: -1, name: translations.off ?? '' },
            ...toChoices(state.subtitleLanguages),
          ]}
          chosen={state.subtitleIndex}
          onChoose={(index) => playback.chooseSubtitles(index)}
        />
      )}
    </div>
  );
}

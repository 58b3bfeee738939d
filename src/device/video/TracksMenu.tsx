import { useEffect, useLayoutEffect, useRef } from 'react';
import { BackHandler } from 'react-native';
import { requestFocus } from '../react-native/focus';
import styles from './controls.module.css';
import { Icon } from './Icon';
import type { Playback, PlaybackState } from './Playback';
import { nameOfLanguage } from './tracks';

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
    const chosen = menu.current?.querySelector('[aria-pressed="true"]') ?? menu.current;
    if (chosen) requestFocus(chosen);
  }, []);

  useEffect(() => {
    const handler = BackHandler.addEventListener('hardwareBackPress', () => {
      onClose();
      return true;
    });
    return () => handler.remove();
  }, [onClose]);

  const toChoices = (languages: string[]) =>
    languages.map((code, index) => ({
      index,
      name: nameOfLanguage(code) ?? translations.unknown ?? code,
    }));

  return (
    <div ref={menu} className={styles.menu} data-trap="up down left right">
      {state.audioLanguages.length > 0 && (
        <List
          name="AUDIO"
          title={translations.audioTracks}
          choices={toChoices(state.audioLanguages)}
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

/*
 * Draws a titled row of cards, a button for each related video, and reports a press to its parent.
 * It keeps no state: the cards come straight from the items, in their order, and a card without a
 * picture or with a length of 0 leaves that part out.
 */
import { formatTime } from '../formatTime';
import styles from './controls.module.css';
import type { RelatedVideo } from './types';

type RelatedRowProps = {
  title?: string;
  /**
   * Ids must differ within the row, as they serve as React keys and as part of the focus keys.
   */
  items: RelatedVideo[];
  onPress?: (item: { id: string | number; type: string }) => void;
};

/** What else there is to watch. */
export const RelatedRow = ({ title, items, onPress }: RelatedRowProps) => (
  <section className={styles.related} aria-label={title}>
    <h2 className={styles.listTitle}>{title}</h2>
    <div className={styles.cards}>
      {items.map((item) => (
        <button
          key={item.id}
          type="button"
          className={styles.card}
          data-focused="false"
          data-focus-key={`PLAYER_RELATED-${item.id}`}
          onClick={() => onPress?.({ id: item.id, type: item.type })}
        >
          <span className={styles.cardPicture}>
            {item.thumbnailUrl && <img src={item.thumbnailUrl} alt="" loading="lazy" />}
            {!!item.duration && (
              <span className={styles.cardLength}>{formatTime(item.duration)}</span>
            )}
          </span>
          <span className={styles.cardTitle}>{item.title}</span>
        </button>
      ))}
    </div>
  </section>
);

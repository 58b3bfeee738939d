/*
 * Draws the given title as a paragraph in a box.
 */
import '../base.css';
import './texts.css';

export const Title = ({ title }: { title: string }) => (
  <div className="kq-title">
    <p>{title}</p>
  </div>
);

/*
 * Turns a Markdown string into React Native elements. The parser gives a flat list of tokens,
 * `toTree` nests them, and `draw` walks the tree, choosing for each node a rule, a list row, a
 * text or a plain view. Styles come from the tenant's theme with the caller's own on top. Emphasis
 * travels downwards: a node such as `strong` changes the `text` style that the nodes beneath it
 * receive.
 */
import MarkdownIt from 'markdown-it';
import { type ReactNode, useContext, useMemo } from 'react';
import {
  Image,
  type ImageStyle,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { RealmContext } from '../../core/realm/realmContext';
import { em } from '../../theme/em';
import { getSourceImage } from '../../theme/images';
import { Styles } from '../../theme/styles';
import { Text } from '../../ui/components/Text';
import { useImageAspectRatio } from '../../ui/useImageAspectRatio';
import { createMarkdownStyles, type MarkdownStyles } from './markdownStyles';

type Token = ReturnType<InstanceType<typeof MarkdownIt>['parse']>[number];

/** One element with what it holds. */
type MarkdownNode = {
  /**
   * The token's type without `_open`, after the renaming in `KINDS`. Styles, rules and emphasis
   * are all looked up by it.
   */
  kind: string;
  content: string;
  attributes: Record<string, string>;
  children: MarkdownNode[];
};

type MarkdownRule = (node: MarkdownNode, children: ReactNode[], style: object) => ReactNode;

type Props = {
  children: string;
  /** How to draw an element, by its kind. */
  rules?: Record<string, MarkdownRule>;
  style?: Partial<MarkdownStyles>;
};

/**
 * Both breaks become text with a newline as content, so a soft break in the source also starts a
 * new line on screen.
 */
const KINDS: Record<string, string> = { softbreak: 'text', hardbreak: 'text' };

/** Elements of one line; they flow with the words around them. */
const INLINE = new Set(['text', 'strong', 'em', 'link', 'code_inline', 's']);

/** What an element makes of the words in it. */
const EMPHASIS: Record<string, TextStyle | undefined> = {
  strong: { fontWeight: 'bold' },
  em: { fontStyle: 'italic' },
  s: { textDecorationLine: 'line-through' },
  th: { fontWeight: 'bold' },
  heading: { fontSize: Styles.FONT_SIZE_TITLE, lineHeight: em(3) },
};

/** "1." in a numbered list. */
const getMarker = ({ info, markup }: Token) => (info ? `${info}${markup}` : '•');

function getContent(token: Token, name: string): string {
  // markdown-it keeps the number of a numbered item in `info` and its delimiter in `markup`: "3"
  // and "." give "3.". A bulleted item has an empty `info` and gets the dot.
  if (name === 'list_item') return getMarker(token);
  // Tests the token's own name, since `KINDS` has made "text" of both breaks in the node's kind.
  return name.endsWith('break') ? '\n' : token.content;
}

/** Pairs opening and closing tokens into a tree. */
function toTree(tokens: readonly Token[]): MarkdownNode[] {
  const root: MarkdownNode = { kind: 'body', content: '', attributes: {}, children: [] };
  // Stack of the elements still open; the last one takes the next node. For `**a**`, `strong` is
  // pushed, the text goes into it, and the closing token pops it.
  const open = [root];
  for (const token of tokens) {
    if (token.nesting < 0) {
      open.pop();
      continue;
    }
    const name = token.type.replace(/_open$/, '');
    const node: MarkdownNode = {
      kind: KINDS[name] ?? name,
      content: getContent(token, name),
      attributes: Object.fromEntries((token.attrs ?? []) as [string, string][]),
      children: token.children ? toTree(token.children) : [],
    };
    const parent = open.at(-1) ?? root;
    // An `inline` token only wraps the words of a block, so its children move up into the
    // paragraph or heading. `isLine` in `draw` relies on finding them there.
    if (name === 'inline') parent.children.push(...node.children);
    else parent.children.push(node);
    if (token.nesting > 0) open.push(node);
  }
  return root.children;
}

/** Takes up no room until its shape is known. */
function Picture({ url, style }: { url?: string; style: ImageStyle }) {
  const source = getSourceImage(url);
  const aspectRatio = useImageAspectRatio(source.uri);
  if (!aspectRatio) return null;
  return <Image source={source} style={[layout.picture, { aspectRatio }, style]} />;
}

const defaultRules: Record<string, MarkdownRule> = {
  image: (node, _children, style) => (
    <Picture url={node.attributes.src} style={style as ImageStyle} />
  ),
};

const parser = new MarkdownIt();

function draw(
  node: MarkdownNode,
  key: string,
  rules: Record<string, MarkdownRule>,
  styles: MarkdownStyles,
): ReactNode {
  const emphasis = EMPHASIS[node.kind];
  // Copies the styles instead of changing them, so siblings stay as they are. Nested emphasis adds
  // up: a word in `em` inside `strong` is bold and italic.
  const inner = emphasis ? { ...styles, text: { ...styles.text, ...emphasis } } : styles;
  const children = node.children.map((child, index) =>
    draw(child, `${key}.${index}`, rules, inner),
  );
  const style = styles[node.kind] ?? {};
  const rule = rules[node.kind];
  // A rule replaces the whole drawing of its kind but gets the children already drawn. The view
  // around it carries the key, so a rule need not set one.
  if (rule) return <View key={key}>{rule(node, children, style)}</View>;
  if (node.kind === 'list_item') {
    return (
      <View key={key} style={layout.item}>
        <Text style={[styles.text as TextStyle, layout.marker]}>{node.content}</Text>
        <View style={layout.words}>{children}</View>
      </View>
    );
  }
  // A block that holds nothing but inline elements becomes one Text, so that its words wrap
  // together. A single picture among them makes it a View.
  const isLine = node.children.length > 0 && node.children.every(({ kind }) => INLINE.has(kind));
  // Content without children, as in a fenced code block, is drawn as text too.
  if (INLINE.has(node.kind) || isLine || node.content) {
    return (
      <Text key={key} style={style as TextStyle}>
        {children.length ? children : node.content}
      </Text>
    );
  }
  return (
    <View key={key} style={style as ViewStyle}>
      {children}
    </View>
  );
}

/** Formatted text in the tenant's colours and fonts. */
export function Markdown({ children, rules, style }: Props) {
  const { theme } = useContext(RealmContext);
  const nodes = useMemo(() => toTree(parser.parse(children, {})), [children]);
  // A caller's entry replaces the whole style of that kind: passing only a colour for `text` drops
  // the theme's font and size.
  const styles: MarkdownStyles = { ...createMarkdownStyles(theme), ...style } as MarkdownStyles;
  return (
    <View style={styles.body as ViewStyle}>
      {nodes.map((node, index) => draw(node, `${index}`, { ...defaultRules, ...rules }, styles))}
    </View>
  );
}

const layout = StyleSheet.create({
  picture: { alignSelf: 'flex-start', height: em(8) },
  item: { flexDirection: 'row' },
  marker: { minWidth: em(2.5) },
  words: { flexShrink: 1 },
});

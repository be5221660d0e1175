// Draws the mounted app as a web page, which a browser can save as a picture.
import { processColor, StyleSheet } from 'react-native';

import { capitalize } from '@/lib/format/words';

import {
  FONT_SIZE,
  frameOf,
  isScrollView,
  linesOf,
  type NativeView,
  offsets,
  runsOf,
  shownChildrenOf,
  styleOf,
  VIEW,
  WINDOW,
} from './layout';

type Style = Record<string, unknown>;
type Css = Record<string, string | number | undefined>;

const escape = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;').replace(/"/g, '&quot;');
const length = (value: unknown) => (typeof value === 'number' ? `${value}px` : (value as string | undefined));

function color(value: unknown) {
  const number = typeof value === 'number' ? value : processColor(value as string);
  if (typeof number !== 'number') return undefined;
  const [alpha = 0, red, green, blue] = [24, 16, 8, 0].map((shift) => (number >>> shift) & 255);
  return `rgb(${red} ${green} ${blue} / ${alpha / 255})`;
}

const element = (css: Css, content = '') => {
  const style = Object.entries(css).flatMap(([name, value]) => (value === undefined ? [] : `${name}:${value}`));
  return `<div style="${escape(style.join(';'))}">${content}</div>`;
};

const SIDES = ['top', 'right', 'bottom', 'left'];

function bordersOf(style: Style): Css {
  const css: Css = {};
  for (const side of SIDES) {
    const width = style[`border${capitalize(side)}Width`] ?? style.borderWidth;
    if (!width) continue;
    const line = color(style[`border${capitalize(side)}Color`] ?? style.borderColor ?? 'black');
    css[`border-${side}`] = `${length(width)} ${(style.borderStyle as string) ?? 'solid'} ${line}`;
  }
  for (const [name, value] of Object.entries(style)) {
    if (/^border\w*Radius$/.test(name))
      css[name.replace(/[A-Z]/g, (letter) => `-${letter.toLowerCase()}`)] = length(value);
  }
  return css;
}

const paddingOf = (style: Style) =>
  SIDES.map((side) => {
    const along = side === 'top' || side === 'bottom' ? 'Vertical' : 'Horizontal';
    return length(style[`padding${capitalize(side)}`] ?? style[`padding${along}`] ?? style.padding ?? 0);
  }).join(' ');

function transformOf({ transform }: Style) {
  if (!Array.isArray(transform)) return undefined;
  const steps = transform.flatMap((step: Style) => Object.entries(step));
  return steps.map(([name, value]) => `${name}(${/translate/.test(name) ? length(value) : value})`).join(' ');
}

const fontOf = (style: Style): Css => ({
  'font-family': style.fontFamily ? `${style.fontFamily as string}, Roboto` : undefined,
  'font-size': length(style.fontSize),
  'font-weight': style.fontWeight as string,
  'font-style': style.fontStyle as string,
  'text-decoration': style.textDecorationLine as string,
  color: color(style.color),
});

/** A text with its line breaks where the layout has them. */
function setText(view: NativeView) {
  const ends = new Set<number>();
  let length = 0;
  for (const line of linesOf(view)) ends.add((length += line.text.length));
  let index = 0;
  const set = (text: string) =>
    Array.from(text, (letter) => {
      const isLast = index + letter.length > length;
      const isEnd = ends.has((index += letter.length)) && index < length;
      return isLast || letter === VIEW ? '' : escape(letter) + (isEnd && letter !== '\n' ? '\n' : '');
    }).join('');
  const spans = ({ children }: NativeView): string =>
    children
      .map((child) => {
        if (child.tag === 'TEXT') return set(child.text);
        if (child.type !== 'Text') return set(VIEW);
        const css = fontOf(StyleSheet.flatten(child.props.style) ?? {});
        return element({ ...css, display: 'inline', position: 'static' }, spans(child));
      })
      .join('');
  return view.type === 'TextInput' ? set(runsOf(view)[0]!.text) : spans(view);
}

function textOf(view: NativeView, style: Style) {
  const { type, props } = view;
  const typed = props.value || props.defaultValue;
  const isField = type === 'TextInput';
  const css: Css = {
    position: 'static',
    'white-space': 'pre',
    'line-height': length(linesOf(view)[0]!.height),
    'text-align': style.textAlign as string,
    ...fontOf({
      fontSize: FONT_SIZE,
      color: 'black',
      ...style,
      ...(isField && !typed && { color: props.placeholderTextColor }),
    }),
  };
  return element(css, setText(view));
}

function contentOf(view: NativeView, style: Style): [Css, string] {
  const { type, props } = view;
  if (type === 'Text' || type === 'TextInput') {
    const isCentred = type === 'TextInput' && !props.multiline;
    const css = { padding: paddingOf(style), 'align-content': isCentred ? 'center' : undefined };
    return [css, textOf(view, style)];
  }
  if (/Image/.test(type)) {
    const uri = [props.source].flat()[0]?.uri;
    const fit = (props.contentFit ?? props.resizeMode ?? 'cover') as string;
    if (!/^(http|data)/.test(uri)) return [{ 'background-color': '#8884' }, ''];
    return [{ overflow: 'hidden' }, `<img src="${escape(uri)}" style="width:100%;height:100%;object-fit:${fit}">`];
  }
  if (/Gradient/.test(type))
    return [{ 'background-image': `linear-gradient(90deg, ${props.colors.map(color).join()})` }, ''];
  if (/Switch|Slider|Svg|WebView|Video|Pdf|Picker/.test(type)) return [{ 'background-color': '#08f4' }, ''];
  if (type === 'ActivityIndicator') return [{ border: '3px dotted #888', 'border-radius': '50%' }, ''];
  return [{}, ''];
}

function draw(view: NativeView): string {
  const style = styleOf(view);
  if (style.display === 'none' || (view.type === 'RNSScreen' && view.props.activityState === 0)) return '';
  const { x, y, width, height } = frameOf(view);
  const [css, content] = contentOf(view, style);
  let inside = content + shownChildrenOf(view).map(draw).join('');
  const scrolled = offsets.get(view) ?? 0;
  const isRow = !!view.props.horizontal;
  if (isScrollView(view)) {
    inside = element({ [isRow ? 'left' : 'top']: length(-scrolled), width: '100%', height: '100%' }, inside);
  }
  return element(
    {
      ...{ left: length(x), top: length(y), width: length(width), height: length(height) },
      'background-color': color(style.backgroundColor),
      opacity: style.opacity as number,
      overflow: style.overflow === 'hidden' || isScrollView(view) ? 'hidden' : undefined,
      'z-index': (style.zIndex as number) ?? 0,
      transform: transformOf(style),
      'box-shadow': typeof style.boxShadow === 'string' ? style.boxShadow : undefined,
      ...bordersOf(style),
      ...css,
    },
    inside,
  );
}

const ICONS = {
  ionicons: 'Ionicons',
  anticon: 'AntDesign',
  material: 'MaterialIcons',
  'material-community': 'MaterialCommunityIcons',
};

/** The page's HTML. `icons` is the folder with the fonts of the icons. */
export function pictureOf(root: NativeView, icons: string) {
  const fonts = Object.entries(ICONS).map(
    ([family, file]) => `@font-face { font-family: ${family}; src: url('${icons}/${file}.ttf') }`,
  );
  return `<!doctype html><meta charset="utf-8"><style>${fonts.join('\n')}
    body { margin: 0; width: ${WINDOW.width}px; height: ${WINDOW.height}px; overflow: hidden; font-family: Roboto, sans-serif }
    div { position: absolute; box-sizing: border-box }</style>${draw(root)}`;
}

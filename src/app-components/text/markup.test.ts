import { cut, tokenize } from './markup';

/** Compact form: plain parts as strings, others as [type, text] or [type, text, attributes]. */
const brief = (source: string) =>
  tokenize(source).map((part) => {
    if (part.type === 'text') return part.text;
    const { type, text, attrs } = part;
    return Object.keys(attrs).length > 0 ? [type, text, attrs] : [type, text];
  });

test.each([
  ['only words', ['only words']],
  ['sent to <b>Pending</b> now', ['sent to ', ['b', 'Pending'], ' now']],
  ['cut <b>inside', ['cut ', ['b', 'inside']]],
  ['<b></b>: wrote to you', [['b', ': wrote to you']]],
  ['<a href="x>y" id=3>terms</a>', [['a', 'terms', { href: 'x>y', id: '3' }]]],
  ['<b>one <i class="x">two</i></b>', [['b', 'one '], 'two']],
  ['<b><i class="x">two</i> three</b>', [['b', 'two', { class: 'x' }], ' three']],
  ['<p>a<br/>b</p><!-- <b> -->', ['a', 'b']],
  ['3 < 5 <b>', ['3 < 5 ']],
  ['<\u2060b>Ana writes', ['<\u2060b>Ana writes']],
  ['<B>x', [['b', 'x']]],
  ['a <b', ['a <b']],
  ['', []],
])('tokenizes %j as %j', (source, parts) => {
  expect(brief(source)).toEqual(parts);
});

test.each([
  ['short', 10, 'short'],
  ['ten chars!and more', 10, 'ten chars!'],
  ['a <b>name</b>', 4, 'a '],
  ['a <b>name</b>', 11, 'a <b>name'],
  ['a <b>name</b>', 7, 'a <b>na'],
  ['3 < 5 and so on', 5, '3 < 5'],
  ['hola 👋 amiga', 6, 'hola '],
])('%j truncated to %i is %j', (text, length, result) => {
  expect(cut(text, length)).toBe(result);
});

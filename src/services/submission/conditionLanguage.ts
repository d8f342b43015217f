/** The values of a condition. */
export type ConditionValue = string | number | boolean | null;

type Token = { value: ConditionValue } | { sign: string };

const NUMBER = String.raw`\d+(?:\.\d+)?(?:[eE][+-]?\d+)?`;
const TOKEN = new RegExp(
  [
    String.raw`\s+`,
    String.raw`\{(?<id>\d+)\}`,
    String.raw`"(?<double>(?:\\[^]|[^"\\])*)"`,
    String.raw`'(?<single>(?:\\[^]|[^'\\])*)'`,
    `(?<number>${NUMBER})`,
    String.raw`(?<word>true|false|null)\b`,
    String.raw`(?<sign>[!=]==?|[<>]=?|&&|\|\||[-+*/%()!])`,
  ].join('|'),
  'y',
);
const SPELLED_NUMBER = new RegExp(`^-?${NUMBER}$`);
const words = new Map<string, ConditionValue>([
  ['true', true],
  ['false', false],
  ['null', null],
]);

const levels: Record<string, number> = {
  '||': 1,
  '&&': 2,
  '==': 3,
  '!=': 3,
  '===': 3,
  '!==': 3,
  '<': 4,
  '<=': 4,
  '>': 4,
  '>=': 4,
  '+': 5,
  '-': 5,
  '*': 6,
  '/': 6,
  '%': 6,
};

/** What an answer stands for outside quotes: the number or word that it spells. */
function spelled(text: string): ConditionValue {
  const plain = text.trim();
  if (SPELLED_NUMBER.test(plain)) return Number(plain);
  const word = words.get(plain);
  if (word === undefined) throw new SyntaxError('An answer stands for itself only in quotes');
  return word;
}

/** Answers go in last and are never read again: what they hold is text, not language. */
const quoted = (text: string, answerText: (id: string) => string) =>
  text.replace(/\\([^])|\{(\d+)\}/g, (_, escaped: string | undefined, id: string) =>
    escaped === undefined ? answerText(id) : escaped,
  );

function tokensOf(condition: string, answerText: (id: string) => string): Token[] {
  const tokens: Token[] = [];
  TOKEN.lastIndex = 0;
  while (TOKEN.lastIndex < condition.length) {
    const { id, double, single, number, word, sign } = TOKEN.exec(condition)?.groups ?? {};
    // A search that finds nothing starts over at 0.
    if (TOKEN.lastIndex === 0) throw new SyntaxError('Unknown text in a condition');
    const text = double ?? single;
    if (id !== undefined) tokens.push({ value: spelled(answerText(id)) });
    else if (text !== undefined) tokens.push({ value: quoted(text, answerText) });
    else if (number !== undefined) tokens.push({ value: Number(number) });
    else if (word !== undefined) tokens.push({ value: words.get(word) ?? null });
    else if (sign !== undefined) tokens.push({ sign });
  }
  return tokens;
}

function toNumber(value: ConditionValue): number {
  if (typeof value !== 'string') return Number(value);
  const text = value.trim();
  return text === '' || SPELLED_NUMBER.test(text) ? Number(text) : NaN;
}

function equal(a: ConditionValue, b: ConditionValue): boolean {
  if (typeof a === typeof b || a === null || b === null) return a === b;
  return toNumber(a) === toNumber(b);
}

function compare(
  a: ConditionValue,
  b: ConditionValue,
  test: (a: string | number, b: string | number) => boolean,
) {
  return typeof a === 'string' && typeof b === 'string'
    ? test(a, b)
    : test(toNumber(a), toNumber(b));
}

const operations: Record<string, (a: ConditionValue, b: ConditionValue) => ConditionValue> = {
  '||': (a, b) => a || b,
  '&&': (a, b) => a && b,
  '==': equal,
  '!=': (a, b) => !equal(a, b),
  '===': (a, b) => a === b,
  '!==': (a, b) => a !== b,
  '<': (a, b) => compare(a, b, (x, y) => x < y),
  '<=': (a, b) => compare(a, b, (x, y) => x <= y),
  '>': (a, b) => compare(a, b, (x, y) => x > y),
  '>=': (a, b) => compare(a, b, (x, y) => x >= y),
  '+': (a, b) =>
    typeof a === 'string' || typeof b === 'string' ? `${a}${b}` : toNumber(a) + toNumber(b),
  '-': (a, b) => toNumber(a) - toNumber(b),
  '*': (a, b) => toNumber(a) * toNumber(b),
  '/': (a, b) => toNumber(a) / toNumber(b),
  '%': (a, b) => toNumber(a) % toNumber(b),
};

/** The value of a condition; throws when it is none. Nothing in it can be called or looked up. */
export function evaluateExpression(
  condition: string,
  answerText: (id: string) => string,
): ConditionValue {
  const tokens = tokensOf(condition, answerText);
  let at = 0;

  const signAt = (): string => {
    const token = tokens[at];
    return token && 'sign' in token ? token.sign : '';
  };

  function operand(): ConditionValue {
    const token = tokens[at];
    at += 1;
    if (!token) throw new SyntaxError('A condition ends too early');
    if ('value' in token) return token.value;
    if (token.sign === '!') return !operand();
    if (token.sign === '-') return -toNumber(operand());
    if (token.sign !== '(') throw new SyntaxError(`Misplaced ${token.sign} in a condition`);
    const value = expression(1);
    if (signAt() !== ')') throw new SyntaxError('A parenthesis stays open in a condition');
    at += 1;
    return value;
  }

  /** Reads on while the operators bind at least as tightly as `level`. */
  function expression(level: number): ConditionValue {
    let value = operand();
    for (;;) {
      const sign = signAt();
      const operation = operations[sign];
      const own = levels[sign];
      if (!operation || !own || own < level) return value;
      at += 1;
      value = operation(value, expression(own + 1));
    }
  }

  const value = expression(1);
  if (at < tokens.length) throw new SyntaxError('A condition goes on after its end');
  return value;
}

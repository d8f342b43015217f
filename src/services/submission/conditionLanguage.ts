type ConditionValue = string | number | boolean | null;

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
const NUMBER_LITERAL = new RegExp(`^-?${NUMBER}$`);
const keywords = new Map<string, ConditionValue>([
  ['true', true],
  ['false', false],
  ['null', null],
]);

const precedences: Record<string, number> = {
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

/** Outside quotes, an answer must be a number, `true`, `false` or `null`. */
function parseLiteral(text: string): ConditionValue {
  const trimmed = text.trim();
  if (NUMBER_LITERAL.test(trimmed)) return Number(trimmed);
  const word = keywords.get(trimmed);
  if (word === undefined) throw new SyntaxError('An answer stands for itself only in quotes');
  return word;
}

/** Answers are interpolated after tokenising and never parsed, so they cannot inject syntax. */
const interpolate = (text: string, answerText: (id: string) => string) =>
  text.replace(/\\([^])|\{(\d+)\}/g, (_, escaped: string | undefined, id: string) =>
    escaped === undefined ? answerText(id) : escaped,
  );

function tokenize(condition: string, answerText: (id: string) => string): Token[] {
  const tokens: Token[] = [];
  TOKEN.lastIndex = 0;
  while (TOKEN.lastIndex < condition.length) {
    const { id, double, single, number, word, sign } = TOKEN.exec(condition)?.groups ?? {};
    // A failed match resets a sticky regex's `lastIndex` to 0.
    if (TOKEN.lastIndex === 0) throw new SyntaxError('Unknown text in a condition');
    const text = double ?? single;
    if (id !== undefined) tokens.push({ value: parseLiteral(answerText(id)) });
    else if (text !== undefined) tokens.push({ value: interpolate(text, answerText) });
    else if (number !== undefined) tokens.push({ value: Number(number) });
    else if (word !== undefined) tokens.push({ value: keywords.get(word) ?? null });
    else if (sign !== undefined) tokens.push({ sign });
  }
  return tokens;
}

function toNumber(value: ConditionValue): number {
  if (typeof value !== 'string') return Number(value);
  const text = value.trim();
  return text === '' || NUMBER_LITERAL.test(text) ? Number(text) : NaN;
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

/** Throws on a syntax error. The language has no calls or property access. */
export function evaluateExpression(
  condition: string,
  answerText: (id: string) => string,
): ConditionValue {
  const tokens = tokenize(condition, answerText);
  let position = 0;

  const peekSign = (): string => {
    const token = tokens[position];
    return token && 'sign' in token ? token.sign : '';
  };

  function operand(): ConditionValue {
    const token = tokens[position];
    position += 1;
    if (!token) throw new SyntaxError('A condition ends too early');
    if ('value' in token) return token.value;
    if (token.sign === '!') return !operand();
    if (token.sign === '-') return -toNumber(operand());
    if (token.sign !== '(') throw new SyntaxError(`Misplaced ${token.sign} in a condition`);
    const value = expression(1);
    if (peekSign() !== ')') throw new SyntaxError('A parenthesis stays open in a condition');
    position += 1;
    return value;
  }

  /** Precedence climbing: consumes operators that bind at least as tightly as `level`. */
  function expression(level: number): ConditionValue {
    let value = operand();
    for (;;) {
      const sign = peekSign();
      const operation = operations[sign];
      const precedence = precedences[sign];
      if (!operation || !precedence || precedence < level) return value;
      position += 1;
      value = operation(value, expression(precedence + 1));
    }
  }

  const value = expression(1);
  if (position < tokens.length) throw new SyntaxError('A condition goes on after its end');
  return value;
}

import { basename } from 'node:path';
import { type Reporter, type TestCase, type TestResult } from '@playwright/test/reporter';
import { type Figure } from './measure';

type Series = Omit<Figure, 'ms'> & { scenario: string; title: string; samples: number[] };

const median = ({ samples }: Series) =>
  samples.toSorted((a, b) => a - b)[Math.floor(samples.length / 2)] ?? NaN;

/**
 * Prints the median of each figure. Where several tests of a scenario report the same label, the later
 * ones also show their ratio to the first. A missed target is marked, but does not fail the run.
 */
export default class BenchReporter implements Reporter {
  private readonly series = new Map<string, Series>();

  onTestEnd({ title, location }: TestCase, { attachments, status }: TestResult) {
    if (status !== 'passed') return;
    const scenario = basename(location.file, '.bench.ts');
    for (const { body } of attachments.filter(({ name }) => name === 'figure')) {
      const { ms, ...figure } = JSON.parse(String(body)) as Figure;
      const key = [scenario, figure.label, title].join('\n');
      const samples = [...(this.series.get(key)?.samples ?? []), ms];
      this.series.set(key, { ...figure, scenario, title, samples });
    }
  }

  onEnd() {
    const all = [...this.series.values()];
    for (const series of all) {
      const { scenario, title, label, samples, targetMs } = series;
      const ms = median(series);
      const baseline = all.find((other) => other.scenario === scenario && other.label === label);
      const notes = [
        `${Math.round(Math.min(...samples))} to ${Math.round(Math.max(...samples))}`,
        baseline &&
          baseline !== series &&
          `${(ms / median(baseline)).toFixed(2)}× ${baseline.title}`,
        targetMs && `target ${targetMs}${ms > targetMs ? ' MISSED' : ''}`,
      ].filter(Boolean);
      console.log(`${scenario}, ${title}: ${label} ${Math.round(ms)} ms (${notes.join('; ')})`);
    }
  }
}

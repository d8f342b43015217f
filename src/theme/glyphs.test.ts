import { spawnSync } from 'node:child_process';

test('the icon font holds every glyph that the app names', () => {
  const check = spawnSync(process.execPath, ['scripts/glyphs.mjs', '--check'], {
    encoding: 'utf8',
  });
  expect(check.stderr).toBe('');
  expect(check.status).toBe(0);
});

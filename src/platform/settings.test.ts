/** @jest-environment-options {"customExportConditions": ["node"]} */

/** The settings that `app.config.ts` refuses with these environment variables. */
function refusedWith(variables: Record<string, string>): string[] {
  const environment = jest.replaceProperty(process, 'env', { ...process.env, ...variables });
  try {
    jest.isolateModules(() => void jest.requireActual('../../app.config'));
    return [];
  } catch (error) {
    return (error as Error).message.replace(/.*: /, '').split(', ');
  } finally {
    environment.restore();
  }
}

const production = { APP_ENVIRONMENT: 'PRODUCTION', BACKEND_URL: 'https://api.quorvi.example' };

const config = (environment: string, version: string) => ({ version, extra: { environment } });

test.each([
  ['without the variables of the build', config('LOCAL', '1.0.1'), '1.0.0 PRODUCTION'],
  ['with them', config('PRODUCTION', '1.0.1'), '1.0.1 PRODUCTION'],
  ['that a server sends without its config', null, '1.0.0 PRODUCTION'],
])('the settings after an over-the-air update %s', async (_, update, expected) => {
  const build = config('PRODUCTION', '1.0.0');
  for (const manifest of [build, JSON.stringify(build)]) {
    jest.resetModules();
    jest.doMock('expo-constants', () => ({ expoConfig: update }));
    jest.doMock('expo', () => ({ requireOptionalNativeModule: () => ({ manifest }) }));
    const { appVersion, settings } = await import('./settings');
    expect(`${appVersion} ${settings.environment}`).toBe(expected);
  }
});

test('only a production build refuses development settings, until each one is set', () => {
  expect(refusedWith({ APP_ENVIRONMENT: 'DEV' })).toEqual([]);
  const refused = refusedWith(production);
  expect(refused).toEqual(
    expect.arrayContaining(['AMPLITUDE', 'CHATWOOT_TOKEN_BR', 'ANALYTICS_URL', 'MX_TERMS_URL']),
  );
  const set = Object.fromEntries(refused.map((name) => [name, 'https://real.example']));
  expect(refusedWith({ ...production, ...set })).toEqual([]);
  expect(refusedWith({ ...production, ...set, DEV_TOOLS: '1' })).toEqual(['DEV_TOOLS']);
});

test.each(['', 'http://localhost:4000', 'http://192.168.1.20:4000'])(
  'a production build refuses the backend %j',
  (BACKEND_URL) => expect(refusedWith({ ...production, BACKEND_URL })).toContain('API_BASE_URL'),
);

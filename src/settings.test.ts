// Checks that both spellings of the back end's address give the same derived addresses.
test('a build takes the address of its back end with or without the final "/"', () => {
  for (const address of ['https://api.example.org', 'https://api.example.org/']) {
    process.env.EXPO_PUBLIC_BACKEND = address;
    // The addresses are computed while the module loads, so a cached copy would keep those of the
    // previous pass.
    jest.resetModules();
    expect((require('./settings') as typeof import('./settings')).settings).toMatchObject({
      apiBase: 'https://api.example.org/v1/',
      websiteBase: 'https://api.example.org/',
    });
  }
});

test.each([
  [true, ['SampleDesigns', 'SampleDesign']],
  [false, []],
])('with hasDeveloperTools %s the sample routes are %j', (hasDeveloperTools, names) => {
  jest.resetModules();
  jest.doMock('@/config/app', () => ({ hasDeveloperTools }));
  expect(Object.keys(require('./designs').designsRoutes)).toEqual(names);
});

import { withRightSpelling } from './spelling';

test("a community's wording is found by the right and by the old spelling", () => {
  const texts = withRightSpelling({
    'Option Caclculator': 'Options made easy',
    'Enter Skils': 'Old',
    'Enter Skills': 'What can you do?',
    'Group edited succesfully': 'Saved',
  });
  expect(texts).toMatchObject({
    'Option Calculator': 'Options made easy',
    'Option Caclculator': 'Options made easy',
    'Enter Skills': 'What can you do?',
    'Group edited successfully': 'Saved',
  });
});

import { button, enter, exactText, expect, members, namesOf, open, pickFile, test } from '../app';
import { wheel } from '../helpers/measure';

test('a moderator posts a job, needs a CV to apply, applies once and deletes it', async ({ page, backend }) => {
  await enter(page, members.moderator);
  await button(page, 'Jobs').click();
  const first = button(page, backend.state.jobs[0]!.title);
  await expect.poll(() => wheel(page, 400).then(() => first.count()), { intervals: [100] }).toBe(0);
  await button(page, 'Add').click();
  await page.getByLabel('Skill 1').fill('SQL');
  await button(page, 'Add another').click();
  await expect(page.getByRole('textbox', { name: 'Skill 2' })).toBeFocused();
  await page.getByPlaceholder('Enter title').fill('Quant');
  await page.getByPlaceholder('Enter Description').fill('Builds models');
  await page.getByPlaceholder('Enter Price range per month').fill('250000');
  await page.getByRole('checkbox', { name: 'Markets' }).click();
  await button(page, 'Save').click();
  await button(page, 'DONE').click();
  expect(backend.callsOf('jobOppurtunityCreateV2')[0]!.body).toEqual({
    ...{ space_id: 'space-markets', spaces: ['space-markets'], title: 'Quant', description: 'Builds models' },
    ...{ skills: ['SQL'], job_tags: [], price_range: '250000', deadline_time: 30 },
  });

  backend.next('fetchSingleOpportunityV2', { edit: (reply) => void delete reply.data.user_details });
  await expect(button(page, 'Quant')).toBeInViewport();
  await button(page, 'Quant').click();
  await expect(exactText(page, 'Meera Joshi')).toBeVisible();
  await button(page, 'Apply Now').click();
  await button(page, 'UPLOAD').click();
  await expect.poll(() => namesOf(page)).toContain('UserProfileSettings');
  await button(page, 'Back').last().click();

  backend.state.members.find(({ firstName }) => firstName === 'Meera')!.profile.user_cv = '/media/document.pdf';
  const accept = backend.hold('applySingleOpportunityV2');
  await button(page, 'Apply Now').dblclick();
  backend.next('fetchSingleOpportunityV2', { status: 500 });
  accept();
  await expect(exactText(page, 'Successfully Applied')).toBeVisible();
  await expect(exactText(page, 'Applied')).toBeVisible();
  expect(backend.callsOf('applySingleOpportunityV2')).toHaveLength(2);
  await button(page, 'OK').click();

  await button(page, 'Delete Quant').click();
  await button(page, 'Remove').click();
  await expect(button(page, 'Quant')).toBeHidden();
  await expect.poll(() => backend.state.jobs[0]!._id).toBe('job-analyst');
});

test('an edit shows at once and is what the next edit starts from, even if the list fails to refresh', async ({
  page,
  backend,
}) => {
  const [job] = backend.state.jobs;
  await enter(page, members.moderator);
  await button(page, 'Jobs').click();
  await button(page, `Edit ${job!.title}`).click();
  await page.getByPlaceholder('Enter title').fill('Quant');
  backend.next('jobsFetchV2', ...Array(9).fill({ status: 500 }));
  await button(page, 'Save').click();
  await button(page, 'DONE').click();
  await expect(exactText(page, "This page couldn't be refreshed")).toBeVisible();
  await button(page, 'Edit Quant').click();
  await expect(page.getByPlaceholder('Enter title')).toHaveValue('Quant');
});

test('exclusive content is added, and an external product edited and removed', async ({ page, backend }) => {
  const item = backend.state.externalOfferings[0]!;
  await enter(page, members.creator);
  await open(page, 'AddExclusiveContent');
  await button(page, 'Save').click();
  await expect(exactText(page, 'Please add valid URL')).toBeVisible();
  await pickFile(page, 'Upload image');
  await expect(page.getByPlaceholder('Enter the URL')).toBeFocused();
  await page.getByPlaceholder('Enter the URL').fill('letter.test');
  await page.getByPlaceholder('Enter title').fill('Letter');
  await expect(page.getByLabel('Uploading image')).toBeHidden();
  await expect(exactText(page, 'Please add valid URL')).toBeHidden();
  await button(page, 'Save').click();
  await button(page, 'OK').click();
  expect(backend.state.externalOfferings[0]).toMatchObject({
    creator_id: item.creator_id,
    description: '',
    subtitle: '',
  });

  await open(page, 'AddExternalProducts', { item });
  await button(page, 'Save').click();
  await button(page, 'OK').click();
  expect(backend.callsOf('externalProductsEdit')[0]!.body).not.toHaveProperty('description');

  await open(page, 'AddExternalProducts', { item });
  await page.getByPlaceholder('Enter title').fill('Unsaved');
  await button(page, 'Remove').click();
  await button(page.getByRole('dialog'), 'Remove').click();
  await expect(exactText(page, 'External Product deleted successfully')).toBeVisible();
  await expect.poll(() => namesOf(page)).toEqual(['Home']);
});

import { typedLink } from '@/lib/format/links';

import { externalFormOf, externalProblem } from '../externalOfferings/externalForm';
import { jobBody, jobFormOf, jobProblem, payText } from '../jobs/jobRules';
import { newsFormOf, newsProblem } from '../news/newsForm';

const image_url = 'a';
const article = newsFormOf({ image_url, link_url: 'news.test', title: 'Rates', description: 'On hold' });
const job = jobFormOf({ title: 'Analyst', description: 'Reads', price_range: '5' });

test('each composer checks in its own order, and names the field', () => {
  const problems = [
    externalProblem(externalFormOf(), true),
    externalProblem(externalFormOf({ link: 'a.b' }), true),
    externalProblem(externalFormOf({ image_url, link: 'a.b', title: ' ' }), false),
    newsProblem(newsFormOf(), true, true),
    newsProblem({ ...article, image_url: undefined }, false, true),
    newsProblem({ ...article, link_url: 'news' }, false, true),
    newsProblem(article, false, true),
    jobProblem({ ...job, price_range: ' ' }, true),
    jobProblem(job, true),
    jobProblem(job, false),
  ];
  expect(problems.map((problem) => problem && [problem.field, problem.message])).toEqual([
    ['link', 'Please add valid URL'],
    ['image_url', 'Please wait, image upload is in process'],
    ['title', 'Please fill all the required fields'],
    ['image_url', 'Please wait, image upload is in process'],
    ['image_url', 'Please fill all the required fields'],
    ['link_url', 'Please add a valid url'],
    ['spaces', 'Please select at least one feed.'],
    ['price_range', 'Please fill all the required fields'],
    ['spaces', 'Please select at least one feed.'],
    undefined,
  ]);
});

test('an expiry or deadline has a default, and an unknown one selects nothing', () => {
  expect([undefined, { _id: 'a', expiry_time: 9 }].map((one) => newsFormOf(one).expiry_time)).toEqual([1, undefined]);
  expect([undefined, { deadline_time: 9 }].map((one) => jobFormOf(one).deadline_time)).toEqual([30, undefined]);
});

test("a job's empty rows are not sent", () => {
  const start = jobFormOf();
  expect(
    jobBody({
      ...start,
      skills: [
        { key: 0, text: 'SQL' },
        { key: 1, text: '' },
      ],
    }).skills,
  ).toEqual(['SQL']);
});

test.each([
  ['150000', '₹ 1,50,000 / month'],
  ['40-60k', '₹ 40-60k / month'],
  ['0', undefined],
  [undefined, undefined],
])('the pay %j', (pay, text) => expect(payText(pay)).toBe(text));

test.each([
  [' example.com/a ', 'http://example.com/a'],
  ['example.com:8080', 'http://example.com:8080'],
  ['https://example.com', 'https://example.com'],
  ['javascript:location="a.bc"', undefined],
  ['', undefined],
])('the typed link %j opens as %j', (text, url) => expect(typedLink(text)).toBe(url));

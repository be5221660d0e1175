import { codeProblem, detailsProblem } from './collaborators';

test.each([
  [detailsProblem(' ', undefined, ''), 'Please enter name'],
  [detailsProblem('Asha', undefined, ''), 'Please select country code'],
  [detailsProblem('Asha', '91', ' '), 'Please enter phone number'],
  [codeProblem('', '123456'), 'Phone number not present'],
  [codeProblem('+91', '1234567'), 'Please enter correct OTP'],
  [codeProblem('+91', '      '), 'Please enter correct OTP'],
])('check %# names the first problem', (problem, message) => expect(problem).toBe(message));

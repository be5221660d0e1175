import { codeProblem, detailsProblem } from './collaborators';

test.each([
  [detailsProblem({ name: ' ', phone: { number: '' } }), 'Please enter name'],
  [detailsProblem({ name: 'Asha', phone: { number: '' } }), 'Please select country code'],
  [detailsProblem({ name: 'Asha', phone: { callingCode: '91', number: ' ' } }), 'Please enter phone number'],
  [codeProblem('', { code: '123456' }), 'Phone number not present'],
  [codeProblem('+91', { code: '1234567' }), 'Please enter correct OTP'],
  [codeProblem('+91', { code: '      ' }), 'Please enter correct OTP'],
])('check %# names the first problem', (problem, message) => expect(problem?.message).toBe(message));

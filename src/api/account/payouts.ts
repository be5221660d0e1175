import { type Empty, post, upload } from '../row';

export const payoutRows = {
  fetchUserExpenditures: post('/api/account/fetchuserexpenditures'),
  fetchUserWithdrawals: post('/api/account/fetchuserwithdrawals'),
  fetchUserWithdrawalDetails: post('/api/account/fetchuserwithdrawaldetails'),
  fetchUserEarnings: post('/api/account/fetchuserearnings'),
  fetchUserBalance: post<Empty>('/api/account/fetchuserbalance'),
  fetchUserEarningsBreakup: post('/api/account/fetchuserearningbreakup'),
  verifyUserPAN: post('/api/userverification/verifypan'),
  verifyUPIID: post('/api/userverification/verifyupi'),
  addUPIID: post('/api/userverification/addupi'),
  addBankDetails: post('/api/userverification/addbank'),
  addBankDetailsNew: post('/api/userverification/addbankdetailsnew'),
  createWithdrawalRequest: post('/api/userverification/createwithdrawalrequest'),
  createWithdrawalRequestNew: post('/api/userverification/createwithdrawalrequestnew'),
  uploadUserPANPic: upload('/api/account/uploaduserpanpic'),
};

import { type Empty, post, read, upload } from '../row';

export const payoutRows = {
  fetchUserExpenditures: read('/api/account/fetchuserexpenditures'),
  fetchUserWithdrawals: read('/api/account/fetchuserwithdrawals'),
  fetchUserWithdrawalDetails: read('/api/account/fetchuserwithdrawaldetails'),
  fetchUserEarnings: read('/api/account/fetchuserearnings'),
  fetchUserBalance: read<Empty>('/api/account/fetchuserbalance'),
  fetchUserEarningsBreakup: read('/api/account/fetchuserearningbreakup'),
  verifyUserPAN: post('/api/userverification/verifypan', { changes: [] }),
  verifyUPIID: post('/api/userverification/verifyupi', { changes: [] }),
  addUPIID: post('/api/userverification/addupi', { changes: [] }),
  addBankDetails: post('/api/userverification/addbank', { changes: [] }),
  addBankDetailsNew: post('/api/userverification/addbankdetailsnew', { changes: [] }),
  createWithdrawalRequest: post('/api/userverification/createwithdrawalrequest', { changes: [] }),
  createWithdrawalRequestNew: post('/api/userverification/createwithdrawalrequestnew', { changes: [] }),
  uploadUserPANPic: upload('/api/account/uploaduserpanpic'),
};

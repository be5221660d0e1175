import axios, { type AxiosAdapter } from 'axios';

import { clients } from './clients';

import { accountApi, communityApi } from '.';

// What the backend is sent: function, client, method, address. New endpoints need no row.
const accountTable = `
pinChannel apiClient POST /api/account/pinchannel
unpinChannel apiClient POST /api/account/unpinchannel
addClevertapProperty apiClient POST /api/account/addclevertapproperty
removeClevertapProperty apiClient POST /api/account/removeclevertapproperty
sendOTP apiClient POST /api/account/sendotp
sendEmailOTP apiClient POST /api/authV1/send_email_otp
sendOTPCollab apiClient POST /api/collaborator/sendotp
verifyOTP apiClient POST /api/account/verifyotp
verifyEmailOTP apiClient POST /api/authV1/verify_email_otp
verifyOTPCollabv2 apiClient POST /api/collaborator/verifyotp
verifyUserPAN apiClient POST /api/userverification/verifypan
verifyUPIID apiClient POST /api/userverification/verifyupi
addUPIID apiClient POST /api/userverification/addupi
addBankDetails apiClient POST /api/userverification/addbank
addBankDetailsNew apiClient POST /api/userverification/addbankdetailsnew
createWithdrawalRequest apiClient POST /api/userverification/createwithdrawalrequest
createWithdrawalRequestNew apiClient POST /api/userverification/createwithdrawalrequestnew
createChannel apiClient POST /api/createchannel/v2/add
createCourse apiClient POST /api/createcourse/add
createCourseV2 apiClient POST /api/course/v1/create_course
updateCourse apiClient POST /api/createcourse/edit
updateCoursev2 apiClient POST /api/course/v1/edit_course
editWebinarDetails apiClient POST /api/webinar/v1/editdetails
createAutomationChannel apiClient POST /api/automation/v1/add
createAutomationChat apiClient POST /api/automation/v1/addchat
createWebinarRequest apiClient POST /api/webinar/v1/add
editAutomationChannel apiClient POST /api/automation/v1/editdetails
editAutomationChat apiClient POST /api/automation/v1/editchatdetails
stopSellingAutomationGroup apiClient POST /api/automation/v1/stopselling
stopAutomationAffiliate apiClient POST /api/affiliate/stop_affiliate
startSellingAutomationGroup apiClient POST /api/automation/v1/startselling
stopSellingAutomationChat apiClient POST /api/automation/v1/stopsellingchat
startSellingAutomationChat apiClient POST /api/automation/v1/startsellingchat
createGroup apiClient POST /api/creategroup/v2/add
editChannel apiClient POST /api/createchannel/edit
editPaidChannel apiClient POST /api/createchannel/v2/edit
editPaidGroup apiClient POST /api/creategroup/v2/edit
editGroup apiClient POST /api/creategroup/edit
uploadChannelLogo multipartApiClient POST /api/account/logouploadchannel
uploadGroupLogo multipartApiClient POST /api/account/logouploadgroup
uploadUserProfilePic multipartApiClient POST /api/account/userpicupload
uploadUserIntroVideo multipartApiClient POST /api/account/uploaduserintrovideo
uploadUserIntroPic multipartApiClient POST /api/account/uploaduserintropic
uploadChatPic multipartApiClient POST /api/account/uploadchatpic
uploadUserPANPic multipartApiClient POST /api/account/uploaduserpanpic
uploadLockedMessageImage multipartApiClient POST /api/account/uploadlockedmessageimage
uploadLockedMessageFile multipartApiClient POST /api/account/uploadlockedmessagefile
uploadLockedMessageVideo multipartApiClient POST /api/account/uploadlockedmessagevideo
uploadLockedMessageAudio multipartApiClient POST /api/account/uploadlockedmessageaudio
uploadWhatsAppChatImage multipartApiClient POST /api/account/uploadwhatsappchatimage
uploadWhatsAppChatFile multipartApiClient POST /api/account/uploadwhatsappchatfile
uploadWhatsAppChatVideo multipartApiClient POST /api/account/uploadwhatsappchatvideo
uploadUserDirectMessageSettings apiClient POST /api/account/uploaduserdirectmessagesettings
uploadProfileIntroSettings apiClient POST /api/account/uploadprofileintrosettings
updateUserProfileDetails apiClient POST /api/account/edituserprofile
updateFreshChatToken apiClient POST /api/account/updatefreshchattoken
updateAccountSettings apiClient POST /api/account/edituseraccountsettings
fetchUserProfileWithChannels apiClient POST /api/account/fetchuserprofilewithchannels
fetchSubscriptionForChannel apiClient POST /api/account/fetchsubscriptionforchannel
fetchSingleMemberSubsciptionDetails apiClient POST /api/account/fetchsinglemembersubsciptiondetails
fetchSingleMemberWebinarDetails apiClient POST /api/account/fetchsinglememberwebinardetails
fetchSingleMemberLockedMessageDetails apiClient POST /api/account/fetchsinglememberlockedmessagedetails
fetchSingleMemberCourseDetails apiClient POST /api/account/fetchsinglemembercoursedetails
fetchSubscriptionForChannelV2 apiClient POST /api/account/fetchsubscriptionforchannelv2
fetchSubscriptionForGroup apiClient POST /api/account/fetchsubscriptionforgroup
fetchSubscriptionForGroupV2 apiClient POST /api/account/fetchsubscriptionforgroupv2
fetchSubscriptionForDirectChat apiClient POST /api/account/fetchsubscriptionfordirectchat
stopSubscriptionForChannel apiClient POST /api/account/stopsubscriptionforchannel
stopDirectSubscriptionForChannel apiClient POST /api/account/stopdirectsubscriptionforchannel
stopSubscriptionForGroup apiClient POST /api/account/stopsubscriptionforgroup
stopDirectSubscriptionForGroup apiClient POST /api/account/stopdirectsubscriptionforgroup
stopSubscriptionForDirectChat apiClient POST /api/account/stopsubscriptionfordirectchat
checkUserNameAvailability apiClient POST /api/account/checkusername
fetchUserSettings apiClient POST /api/account/fetchusersettings
fetchSessionsCheck apiClient POST /api/session/check
fetchUserEarnings apiClient POST /api/account/fetchuserearnings
fetchUserBalance apiClient POST /api/account/fetchuserbalance
fetchUserEarningsBreakup apiClient POST /api/account/fetchuserearningbreakup
fetchUserLockedList apiClient POST /api/account/fetchuserlockedlist
fetchSingleAutomatedGroupDetail apiClient POST /api/fetchautomationgroupdetailsfromid/v1/fetchautomationgroupdetailsfromid
fetchSingleAutomatedGroupDetailFromRefCode apiClient POST /api/fetchautomationgroupdetailsfromid/v1/fetchautomationgroupdetailsfromcode
fetchSingleAutomatedChatDetail apiClient POST /api/fetchautomationgroupdetailsfromid/v1/fetchautomationchatdetailsfromid
fetchSingleAutomatedChatDetailFromRefCode apiClient POST /api/fetchautomationgroupdetailsfromid/v1/fetchautomationchatdetailsfromcode
sendChatBroadcastMessage apiClient POST /api/fetchautomationgroupdetailsfromid/v1/sendchatbroadcastmessage
fetchUserCreatedAutomationGroupList apiClient POST /api/fetchautomationgroupdetailsfromid/v1/fetchcreatedgroups
fetchMoreScreen apiClient POST /api/account/v1/feedmorescreen
fetchConstants apiClient POST /api/account/v1/fetchconstants
fetchUserCreatedAutomationGroupOnWhatsAppList apiClient POST /api/fetchautomationgroupdetailsfromid/v1/fetchcreatedgroupsonwhatsapp
fetchUserCreatedAutomationChatOnWhatsAppList apiClient POST /api/fetchautomationgroupdetailsfromid/v1/fetchcreatedchatonwhatsapp
fetchUserJoinedAutomationGroupOnWhatsAppList apiClient POST /api/fetchautomationgroupdetailsfromid/v1/fetchjoinedgroupswhatsapp
fetchUserJoinedAutomationChatOnWhatsAppList apiClient POST /api/fetchautomationgroupdetailsfromid/v1/fetchjoinedchatwhatsapp
fetchUserCreatedAutomationGroupOnTelegramList apiClient POST /api/fetchautomationgroupdetailsfromid/v1/fetchcreatedgroupsontelegram
fetchUserJoinedAutomationGroupOnTelegramList apiClient POST /api/fetchautomationgroupdetailsfromid/v1/fetchjoinedgroupstelegramgroup
fetchUserCreatedAutomationChannelOnTelegramList apiClient POST /api/fetchautomationgroupdetailsfromid/v1/fetchcreatedchannelsontelegram
fetchUserJoinedAutomationChannelOnTelegramList apiClient POST /api/fetchautomationgroupdetailsfromid/v1/fetchjoinedgroupstelegramchannel
fetchUserPurchasedDirectMessages apiClient POST /api/account/fetchuserpurchaseddirectmessages
fetchUserSoldDirectMessages apiClient POST /api/account/fetchusersolddirectmessages
fetchUserCreatedLockedMessages apiClient POST /api/account/fetchusercreatedlockedmessages
fetchUserPurchasedLockedMessages apiClient POST /api/account/fetchuserpurchasedlockedmessages
fetchUserSentTips apiClient POST /api/account/fetchusersenttips
fetchUserReceivedTips apiClient POST /api/account/fetchuserreceivedtips
fetchUserExpenditures apiClient POST /api/account/fetchuserexpenditures
fetchUserWithdrawals apiClient POST /api/account/fetchuserwithdrawals
fetchUserWithdrawalDetails apiClient POST /api/account/fetchuserwithdrawaldetails
fetchChannelSettings apiClient POST /api/account/fetchchannelsettings
addUserFromTruecaller apiClient POST /api/account/adduserfromtruecaller
updateContactList apiClient POST /api/updatecontactlist
addSubscribersToChannel apiClient POST /api/createchannel/addsubscribers
addCategoryToChannel apiClient POST /api/createchannel/addcategory
addCategoryToGroup apiClient POST /api/creategroup/addcategory
addAdminToChannel apiClient POST /api/createchannel/addadmin
addAdminToGroup apiClient POST /api/creategroup/addadmin
addAdminsToChannel apiClient POST /api/createchannel/addadmins
addAdminsToGroup apiClient POST /api/creategroup/addadmins
removeMemberFromChannel apiClient POST /api/createchannel/removemember
removeMemberFromGroup apiClient POST /api/creategroup/removemember
removeAdminFromChannel apiClient POST /api/createchannel/removeadmin
removeAdminFromGroup apiClient POST /api/creategroup/removeadmin
addSubscribersToGroup apiClient POST /api/creategroup/addsubscribers
fetchChannelDetailsFromID apiClient POST /api/fetchchanneldetailsfromid
fetchChannelDetailsFromIDV2 apiClient POST /api/fetchchanneldetailsfromid/v2/fetchchanneldetailsfromid
fetchGroupDetailsFromID apiClient POST /api/fetchgroupdetailsfromid
fetchGroupDetailsFromIDV2 apiClient POST /api/fetchgroupdetailsfromid/v2/fetchgroupdetailsfromid
fetchChannelDetailsFromRefCode apiClient POST /api/fetchchanneldetailsfromrefcode
fetchGroupDetailsFromRefCode apiClient POST /api/fetchgroupdetailsfromrefcode
fetchPaidGroupDetails apiClient POST /api/fetchpaidgroup
sendEmailToChannel apiClient POST /api/account/sendemailtochannel
sendLockedMessage apiClient POST /api/sendlockedmessage
sendLockedMessageDirect apiClient POST /api/sendlockedmessage/direct
editLockedMessage apiClient POST /api/sendlockedmessage/edit
submitLockedMessageComment apiClient POST /api/sendlockedmessage/newcomment
submitLockedMessageOffer apiClient POST /api/sendlockedmessage/newoffer
submitSubscriptionOffer apiClient POST /api/automation/newoffer
submitSubscriptionChannelOffer apiClient POST /api/createchannel/newoffer
submitSubscriptionGroupOffer apiClient POST /api/creategroup/newoffer
submitSubscriptionCourseOffer apiClient POST /api/createcourse/newoffer
submitSubscriptionWebinarOffer apiClient POST /api/webinar/v1/newoffer
verifyLockedMessageOfferCode apiClient POST /api/sendlockedmessage/verifyoffer
submitEditedLockedMessageComment apiClient POST /api/sendlockedmessage/editcomment
submitEditedLockedMessageOffer apiClient POST /api/sendlockedmessage/editoffer
submitEditedSubscriptionOffer apiClient POST /api/automation/editoffer
submitEditedSubscriptionChannelOffer apiClient POST /api/createchannel/editoffer
submitEditedSubscriptionGroupOffer apiClient POST /api/creategroup/editoffer
submitEditedSubscriptionCourseOffer apiClient POST /api/createcourse/editoffer
submitEditedSubscriptionWebinarOffer apiClient POST /api/webinar/v1/editoffer
deleteLockedMessageComment apiClient POST /api/sendlockedmessage/deletecomment
expireLockedMessageOffer apiClient POST /api/sendlockedmessage/expireoffer
expireSubscriptionOffer apiClient POST /api/automation/expireoffer
expireSubscriptionChannelOffer apiClient POST /api/createchannel/expireoffer
expireSubscriptionGroupOffer apiClient POST /api/creategroup/expireoffer
expireSubscriptionCourseOffer apiClient POST /api/createcourse/expireoffer
expireSubscriptionWebinarOffer apiClient POST /api/webinar/v1/expireoffer
fetchLockedMessage apiClient POST /api/fetchlockedmessage
fetchLockedMessageByRefCode apiClient POST /api/fetchlockedmessage/refcode
fetchLockedMessageAsAdmin apiClient POST /api/fetchlockedmessage/adminview
startSubscriptionPayment apiClient POST /api/payments/rzp/startsubscriptionpayment
verifySubscriptionPayment apiClient POST /api/payments/rzp/verifysubscriptionpayment
startAutomationPayment apiClient POST /api/payments/startautomationpayment
verifyAutomationPayment apiClient POST /api/payments/verifyautomationpayment
startAutomationChatPayment apiClient POST /api/payments/startautomationchatpayment
verifyAutomationChatPayment apiClient POST /api/payments/verifyautomationchatpayment
startAutomationPaymentOnZove apiClient POST /api/payments/startautomationpaymentonolvo
verifyAutomationPaymentOnZove apiClient POST /api/payments/verifyautomationpaymentonolvo
resumeSubscriptionPayment apiClient POST /api/payments/rzp/resumesubscriptionpayment
verifyResumeSubscriptionPayment apiClient POST /api/payments/rzp/verifyresumesubscriptionpayment
startUnlockMessagePayment apiClient POST /api/payments/rzp/startunlockmessagepayment
verifyLockedMessagePayment apiClient POST /api/payments/rzp/verifylockedmessagepayment
startCoursePayment apiClient POST /api/payments/rzp/starcoursepayment
verifyCoursePayment apiClient POST /api/payments/rzp/verifycoursepayment
startWebinarPayment apiClient POST /api/payments/rzp/starwebinarpayment
verifyWebinarPayment apiClient POST /api/payments/rzp/verifywebinarpayment
startUnlockMessagePartialPayment apiClient POST /api/payments/rzp/startunlockmessagepartialpayment
verifyLockedMessagePartialPayment apiClient POST /api/payments/rzp/verifylockedmessagepartialpayment
startSendTipPayment apiClient POST /api/payments/rzp/starttippayment
verifySendTipPayment apiClient POST /api/payments/rzp/verifysendtippayment
startAddBalancePayment apiClient POST /api/payments/rzp/startaddbalancepayment
verifyAddBalancePayment apiClient POST /api/payments/rzp/verifyaddbalancepayment
startOneTimePayment apiClient POST /api/payments/rzp/onetimepayment
startUnlockDirectMessagePayment apiClient POST /api/payments/rzp/startunlockdirectmessagepayment
checkDirectChatStatus apiClient POST /api/fetchdirectchatstatus
globalSearch apiClient POST /api/globalsearch
globalSearchLockedMessageCreated apiClient POST /api/globalsearch/createdLockedMessage
globalSearchLockedMessagePurchased apiClient POST /api/globalsearch/purchasedLockedMessage
fetchSubscriptionDetailsForGroupExtend apiClient POST /api/fetchgroupdetailsfromrefcode
fetchSubscriptionDetailsForChannelExtend apiClient POST /api/fetchchanneldetailsfromrefcode
uploadCourseFile multipartApiClient POST /api/account/uploadcoursefile
uploadCourseVideo multipartApiClient POST /api/account/uploadcoursevideo
fetchUserCreatedCourses apiClient POST /api/account/fetchusercreatedcourses
fetchMemberManagementDetails apiClient POST /api/account/fetchmembermanagementdetails
fetchMemberManagementWebinarDetails apiClient POST /api/account/fetchmembermanagementwebinardetails
fetchMemberManagementCourseDetails apiClient POST /api/account/fetchmembermanagementcoursedetails
fetchMemberManagementLockedMessageDetails apiClient POST /api/account/fetchmembermanagementlockedmessagedetails
fetchUserCreatedWebinars apiClient POST /api/fetchwebinardetailsfromid/v1/fetchcreatedwebinars
fetchUserPurchasedCourses apiClient POST /api/account/fetchuserpurchasedcourses
fetchUserPurchasedWebinars apiClient POST /api/fetchwebinardetailsfromid/v1/fetchjoinedwebinars
getCourseFromId apiClient POST /api/fetchcourse
getCourseFromIdv2 apiClient POST /api/course/v1/fetch_course/id
getWebinarFromId apiClient POST /api/fetchwebinardetailsfromid/v1/fetchwebinardetailsfromid
getCourseFromRefcode apiClient POST /api/fetchcourse/refcode
getCourseFromRefcodev2 apiClient POST /api/course/v1/fetch_course/ref
getWebinarFromRefcode apiClient POST /api/fetchwebinardetailsfromid/v1/fetchwebinardetailsfromcode
stopSellingCourse apiClient POST /api/fetchcourse/v1/stopselling
resumeSellingCourse apiClient POST /api/fetchcourse/v1/resumeselling
stopSellingWebinar apiClient POST /api/webinar/v1/stopselling
resumeSellingWebinar apiClient POST /api/webinar/v1/startselling
getDashboardConfig apiClient GET /cd/api/ui/v1
getDashboardTabsData apiClient POST /cd/api/earnings
updateFirebaseToken apiClient POST /api/account/updatepushnottificationtoken
sendNotificationAcknowledgement apiGatewayClient POST /app_ack
getGSTDetails apiClient POST /api/gst/details/
uploadGSTCertificate multipartApiClient POST /api/gst/upload/gstcert/
uploadGSTDetails apiClient POST /api/gst/verify/gstcert/
loadGroupsFilters apiClient POST /api/load_and_filter_data?limit=10&offset=0
loadFilteredGroups apiClient POST /api/load_and_filter_data?limit=10&offset=20
fetchAffiliateData apiClient POST /api/affiliate/dashboard
fetchAffiliateLedgerData apiClient POST /api/affiliate/affiliate_ledger
updateUserAffiliate apiClient POST /api/affiliate/update_user_affiliate
addNewPersonalInteractionService apiClient POST /api/1v1/provider/saveschedule
editNewPersonalInteractionService apiClient POST /api/1v1/provider/editschedule
getScheduleAndSettings apiClient POST /api/1v1/provider/getdetails
saveNewPersonalInteractionSettings apiClient POST /api/1v1/provider/savesettings
getAllSchedule apiClient POST /api/1v1/provider/getschedules
getAllServices apiClient POST /api/1v1/provider/getservices
getSingleService apiClient POST /api/1v1/provider/getservicebyid
saveNewService apiClient POST /api/1v1/provider/saveservice
editNewService apiClient POST /api/1v1/provider/editservice
personalInteractionLandingData apiClient POST /api/1v1/provider/getlandingdata
getAllUpComingBookings apiClient POST /api/1v1/provider/allupcomingbooks
getAllPreviousBookings apiClient POST /api/1v1/provider/allpreviousbooks
toggle1v1ServiceActiveStatus apiClient POST /api/1v1/provider/toggleservice
accessRequest1v1 apiClient POST /api/access/provider/accessrequest
cancelBooking apiClient POST /api/1v1/provider/cancel
getBookingDetails apiClient POST /api/1v1/provider/getbookingdetails
addOfferService apiClient POST /api/offer/provider/addoffer
submitEditedSubscriptionServiceOffer apiClient POST /api/offer/provider/editoffer
expireSubscriptionServiceOffer apiClient POST /api/offer/provider/expireoffer
verifyAutomationoffer apiClient POST /api/automation/verifyoffer
verifyCourseoffer apiClient POST /api/createcourse/verifyoffer
verifyWebinaroffer apiClient POST /api/webinar/v1/verifyoffer
verifyZoveOffer apiClient POST /api/payments/startautomationpaymentonolvo/verifyoffer
getListOfCollaboratorsForACreator apiClient POST /api/collaborator/auth/collaborators
sendLogs logsClient POST /
logoutUser apiClient POST /api/account/unregisterpushnottificationtoken
fetchForum apiClient POST /api/community/get_feed/forum
fetchForumV2 apiClient POST /api/community/v2/get_feed/forum
getBrokerAffiliateStatus apiClient POST /api/broker/affiliate/get
validateBrokerAffiliate apiClient POST /api/broker/affiliate/validate/code
updateCourseVideoWatchTime multipartApiClient POST /api/course/refresh-user-lesson-progress
loginViaUserNameAndPassword multipartApiClient POST /api/user/login
loginViaEmail multipartApiClient POST /api/authV1/send_email_otp
deleteMessagesChannel apiClient POST /api/createchannel/deletemessages
deleteMessagesGroup apiClient POST /api/creategroup/deletemessages
verifyEmail apiClient POST /api/authV1/send_email_otp_auth
verifyAndUpdateEmail apiClient POST /api/authV1/verify_and_update_email
createSession apiClient POST /api/session/create_session_for_my_community
deleteSession apiClient POST /api/session/delete_session_for_my_community
deleteChannel apiClient POST /api/chatApplication/channel/delete/zove_group
`;

const communityTable = `
getAppDump apiClient GET https://api.test/internal/api/admin/community/app_dump/get
addUserDetails apiClient POST /api/community/follower/update_firstname
getUserProfileDetails apiClient POST /api/community/follower/profile
getSupportGroup apiClient POST /api/community/follower/get_support_group
updateUserProfileDetails multipartApiClient POST /api/community/follower/update_profile
getCategories apiClient POST /api/community/getconfig
getInterests apiClient GET /api/community/getCommunityIntersts
fetchLandingPageData apiClient POST /api/community/landingpage
fetchFeedPageData multipartApiClient POST /api/community/get_feed/created
fetchFeedFilterData multipartApiClient POST /api/community/tag/feed
uploadcommunity_pic multipartApiClient POST /api/account/uploadlockedmessageimage
createCommunity multipartApiClient POST /api/community/create
editCommunityDetails multipartApiClient POST /api/community/edit
createPost multipartApiClient POST /api/community/activity/post/create
createScheduledPost multipartApiClient POST /api/community/scheduling/create
reSharePost multipartApiClient POST /api/community/activity/post/re-share
updatePost multipartApiClient POST /api/community/activity/post/update
updatePostV2 multipartApiClient POST /api/community/v2/activity/post/update
updateQuestion multipartApiClient POST /api/community/activity/question/update
deleteActivity multipartApiClient POST /api/community/activity/post/delete
blockUser multipartApiClient POST /api/community/follower/block
unblockUser multipartApiClient POST /api/community/follower/unblock
reportPost multipartApiClient POST /api/community/activity/post/report
getReports multipartApiClient POST /api/community/activity/post/reported/get
blockedMembers multipartApiClient POST /api/community/follower/blockedlist
keepReportedPost multipartApiClient POST /api/community/activity/post/clear
removeReportedPost multipartApiClient POST /api/community/activity/post/report/remove
keepReportedPostV2 multipartApiClient POST /api/community/v2/activity/post/clear
removeReportedPostV2 multipartApiClient POST /api/community/v2/activity/post/report/remove
keepReportedComment multipartApiClient POST /api/community/activity/post/clear
keepReportedCommentV2 multipartApiClient POST /api/community/v2/activity/post/clear
removeReportedComment multipartApiClient POST /api/community/activity/post/report/remove
removeReportedCommentV2 multipartApiClient POST /api/community/v2/activity/post/report/remove
createLockedMessage multipartApiClient POST /api/community/activity/locked_message/create
createLockedMessageV2 multipartApiClient POST /api/community/v2/activity/locked_message/create
turnOffComments multipartApiClient POST /api/community/activity/post/update_comments_state
pinPostOnFeed multipartApiClient POST /api/community/activity/post/pin
unPinPostOnFeed multipartApiClient POST /api/community/activity/post/unpin
addBookmarkOfActivity multipartApiClient POST /api/community/activity/post/bookmark/add
createQnA multipartApiClient POST /api/community/activity/qna/create
createPoll multipartApiClient POST /api/community/activity/poll/create
createQuestion multipartApiClient POST /api/community/activity/question/create
updateQnA multipartApiClient POST /api/community/activity/qna/update
updatePoll multipartApiClient POST /api/community/activity/poll/update
fetchActivityComments multipartApiClient POST /api/community/activity/reaction/type
addComment multipartApiClient POST /api/community/activity/reaction/comment/add
removeComment multipartApiClient POST /api/community/activity/reaction/comment/remove
editComment multipartApiClient POST /api/community/activity/reaction/comment/edit
reactionOnComment multipartApiClient POST /api/community/activity/reaction/comment/like/update
reactionOnActivity multipartApiClient POST /api/community/activity/reaction/like/update
submitPoll multipartApiClient POST /api/community/activity/poll/user/action
submitQnA multipartApiClient POST /api/community/activity/qna/user/action
submitPollV2 multipartApiClient POST /api/community/v2/activity/poll/user/action
submitQnAV2 multipartApiClient POST /api/community/v2/activity/qna/user/action
uploadFiles multipartApiClient POST /api/community/upload/
getSingleActivity multipartApiClient POST /api/community/activity/get/id
getCommunityMembers multipartApiClient POST /api/community/moderator_user/all
getCommunityMembersForUsers multipartApiClient POST /api/community/user/all
sendNotification multipartApiClient POST /api/community/pn/sendtoall
sendNotificationToFreeUsers multipartApiClient POST /api/community/pn/sendtounpaid
sendNotificationForPackages multipartApiClient POST /api/community/pn/sendtoallforpackage
getCommunityDetails multipartApiClient POST /api/community/get
getUserDetails multipartApiClient POST /api/community/role/get
editCommunityProfileDetails multipartApiClient POST /api/community/edit
fetchPackages multipartApiClient POST /api/community/my-products/ships
zoveGCProducts multipartApiClient POST /api/community/my-products/zove-groups-channels
OneVOneProducts multipartApiClient POST /api/community/my-products/one-v-one
webinarsProducts multipartApiClient POST /api/community/my-products/webinars
eventsPlusWebinarProducts multipartApiClient POST /api/community/my-products/events
coursesProducts multipartApiClient POST /api/community/my-products/courses
spacesProducts multipartApiClient POST /api/community/my-products/spaces
lockedMsgProducts multipartApiClient POST /api/community/my-products/locked-messages
whatsAppTelegramProducts multipartApiClient POST /api/community/my-products/automation-groups
offerings multipartApiClient POST /api/community/user/creator-offerings
zoveGCPurchases multipartApiClient POST /api/community/my-purchases/zove-groups-channels
OneVOnePurchases multipartApiClient POST /api/community/my-purchases/one-v-one
webinarsPurchases multipartApiClient POST /api/community/my-purchases/webinars
eventsPlusWebinarsPurchases multipartApiClient POST /api/community/my-purchases/events
eventsPlusWebinarsOfferings multipartApiClient POST /api/community/my-purchases/events
courseList multipartApiClient POST /api/community/v2/searchofferings/search/offering
coursesPurchases multipartApiClient POST /api/community/my-purchases/courses
packagesPurchases multipartApiClient POST /api/community/my-purchases/ships
lockedMsgPurchases multipartApiClient POST /api/community/my-purchases/locked-messages
whatsAppTelegramPurchases multipartApiClient POST /api/community/my-purchases/automation-groups
fetchNotifications multipartApiClient POST /api/community/notification/get
markReadNotification multipartApiClient POST /api/community/notification/mark_read
markSeenNotification multipartApiClient POST /api/community/notification/mark_seen
updateCommunityPermissions multipartApiClient POST /api/community/v2/role/user/save
fetchCommunityInsights apiClient POST /api/analytics/fetchMetricAnalyticForOffering
markAsBestAnswer multipartApiClient POST /api/community/activity/reaction/comment/mark_as_answer
updateModeratorPermissions multipartApiClient POST /api/community/toggle/moderator_permissions
addCommunityTags multipartApiClient POST /api/community/tags/add
leaderBoardData multipartApiClient POST /api/community/leaderboard/leaderboard_participants
getLBsettings multipartApiClient POST /api/community/leaderboard/get_leaderboard_config
saveLBsettings multipartApiClient POST /api/community/leaderboard/set_leaderboard_config
addModerator multipartApiClient POST /api/community/follower/add/moderator
addModeratorV2 multipartApiClient POST /api/community/v2/follower/add/moderator
removeModerator multipartApiClient POST /api/community/follower/remove/moderator
removeModeratorV2 multipartApiClient POST /api/community/v2/follower/remove/moderator
addAsstModeratorV2 multipartApiClient POST /api/community/v2/follower/add/asstmod
removeAsstModeratorV2 multipartApiClient POST /api/community/v2/follower/remove/asstmod
addSupportAgent multipartApiClient POST /api/community/follower/add/support_agent
removeSupportAgent multipartApiClient POST /api/community/follower/remove/support_agent
getModeratorRoles multipartApiClient POST /api/community/get/moderator/role
saveModeratorRoles multipartApiClient POST /api/community/v2/role/moderator/save
getAsstModeratorRoles multipartApiClient POST /api/community/get/asstmod/role
saveAsstModeratorRoles multipartApiClient POST /api/community/v2/role/asstmod/save
newsCreate multipartApiClient POST /api/community/news/create
newsFetch multipartApiClient POST /api/community/news/fetch
newsUpdate multipartApiClient POST /api/community/news/update
newsItemDelete multipartApiClient POST /api/community/news/delete
newsCreateV2 multipartApiClient POST /api/community/v2/news/create
newsFetchV2 multipartApiClient POST /api/community/v2/news/fetch
newsUpdateV2 multipartApiClient POST /api/community/v2/news/update
newsItemDeleteV2 multipartApiClient POST /api/community/v2/news/delete
jobOppurtunityCreate multipartApiClient POST /api/community/career/add-opportunity
jobsFetch multipartApiClient POST /api/community/career/fetch-opportunity
jobOppurtunityUpdate multipartApiClient POST /api/community/career/edit-opportunity
jobOppurtunityCreateV2 multipartApiClient POST /api/community/v2/career/add-opportunity
jobsFetchV2 multipartApiClient POST /api/community/v2/career/fetch-opportunity
jobOppurtunityUpdateV2 multipartApiClient POST /api/community/v2/career/edit-opportunity
jobOppurtunityDeleteV2 multipartApiClient POST /api/community/v2/career/delete-opportunity
fetchSingleOpportunityV2 multipartApiClient POST /api/community/v2/career/fetch-single-opportunity
applySingleOpportunityV2 multipartApiClient POST /api/community/v2/career/apply-single-opportunity
eventEdit multipartApiClient POST /api/community/events/edit
addEvent multipartApiClient POST /api/community/events/add
deleteEvent multipartApiClient POST /api/community/events/delete
fetchEvents multipartApiClient POST /api/community/events/fetch
jobOppurtunityDelete multipartApiClient POST /api/community/career/delete-opportunity
externalProductsCreate multipartApiClient POST /api/community/externaloffering/create
externalProductsEdit multipartApiClient POST /api/community/externaloffering/update
externalProductsFetch multipartApiClient POST /api/community/externaloffering/fetch
externalProductsDelete multipartApiClient POST /api/community/externaloffering/delete
fetchSingleOpportunity multipartApiClient POST /api/community/career/fetch-single-opportunity
applySingleOpportunity multipartApiClient POST /api/community/career/apply-single-opportunity
fetchSingleEvent multipartApiClient POST /api/community/events/fetchitem
fetchSingleEventByRefCode multipartApiClient POST /api/community/events/fetchitembyrefcode
updateKYC multipartApiClient POST /api/userverification/kyc
fetchPackage multipartApiClient POST /api/package/fetch/ref_code
fetchFeedBanners multipartApiClient GET /api/community/v2/banner
editFeedBanners multipartApiClient POST /api/community/edit/feed_banner
editFeedBannersV2 multipartApiClient POST /api/community/v2/edit/feed_banner
addFeedBannersV2 multipartApiClient POST /api/community/v2/add/banner
deleteFeedBannersV2 multipartApiClient POST /api/community/v2/delete/banner
fetchBannersToSort multipartApiClient GET /api/community/v2/space/banners
updateSortedBanners multipartApiClient POST /api/community/my-products/rearrange-offerings
editCommunityGuidelines multipartApiClient POST /api/community/edit/guideline
exclusiveContentCreate multipartApiClient POST /api/community/externaloffering/create
exclusiveContentEdit multipartApiClient POST /api/community/externaloffering/update
searchCommunityMembers multipartApiClient POST /api/community/follower/search_follower
getAllActiveLogins apiClient POST /api/session/get
logoutFromAllDevices apiClient POST /api/session/logout/all
saveDeviceLimit apiClient POST /api/session/set/device/limit
purchasesConsolidate multipartApiClient POST /api/community/my-purchases/consolidate
actionChildComment multipartApiClient POST /api/community/activity/reaction/comment/like/update
getSupportSettings multipartApiClient POST /api/community/support_group_settings/get
toggleSupportNotification multipartApiClient POST /api/community/follower/mute_unmute_all_support_group
fetchChildComments apiClient POST /api/community/activity/reaction/id/child/comment
bookmarkPost apiClient POST /api/community/activity/post/bookmark/add
bookmarkRemove apiClient POST /api/community/activity/post/bookmark/remove
getBookmarkList apiClient POST /api/community/get_feed/bookmark
updateSupportGroupSettings multipartApiClient POST /api/community/support_group_settings/update
fetchCohort multipartApiClient POST /api/course/v2/fetch_course/ref
submitAssign multipartApiClient POST /api/course/v2/user_assignment/submission
submitQuiz multipartApiClient POST /api/course/v2/user_quiz/submission
getQuizResult multipartApiClient GET /api/course/v2/user_quiz/submission?contentId=l1
refreshProgress multipartApiClient POST /api/course/refresh-user-lesson-progress
getCommunities multipartApiClient POST /api/community/follower/allcommunity
getCrestvaneOffering multipartApiClient GET /api/community/offerings/crestvane
getNetworkDetails multipartApiClient GET /api/community/offerings/interest_base_groups
getTransactions multipartApiClient POST /api/community/leaderboard/get/ledger
createFeedSpace multipartApiClient POST /api/community/v2/space/create_space
updateFeedSpace multipartApiClient POST /api/community/v2/space/update_space
updateSpaceRoles multipartApiClient POST /api/community/v2/role/edit
fetchAllSpaces apiClient GET /api/community/v2/space/get_all_spaces
fetchRolesPerSpace apiClient GET /api/community/v2/role/get/all
fetchSpaceDetails apiClient GET /api/community/v2/space/get_space
fetchSpacePlugins apiClient GET /api/community/v2/space/get_enabled_plugins
updatePinnedSpace apiClient POST /api/community/v2/space/update_pinned_space
fetchFeedPageDataV2 multipartApiClient POST /api/community/v2/get_feed/created
fetchFeedFilterDataV2 multipartApiClient POST /api/community/v2/tag/feed
createPostV2 multipartApiClient POST /api/community/v2/activity/post/create
createQnAV2 multipartApiClient POST /api/community/v2/activity/qna/create
createPollV2 multipartApiClient POST /api/community/v2/activity/poll/create
createQuestionV2 multipartApiClient POST /api/community/v2/activity/question/create
reSharePostV2 multipartApiClient POST /api/community/v2/activity/post/re-share
updateQnAV2 multipartApiClient POST /api/community/v2/activity/qna/update
updatePollV2 multipartApiClient POST /api/community/v2/activity/poll/update
fetchActivityCommentsV2 multipartApiClient POST /api/community/v2/activity/reaction/type
addCommentV2 multipartApiClient POST /api/community/v2/activity/reaction/comment/add
removeCommentV2 multipartApiClient POST /api/community/v2/activity/reaction/comment/remove
editCommentV2 multipartApiClient POST /api/community/v2/activity/reaction/comment/edit
reactionOnCommentV2 multipartApiClient POST /api/community/v2/activity/reaction/comment/like/update
reactionOnActivityV2 multipartApiClient POST /api/community/v2/activity/reaction/like/update
getSingleActivityV2 multipartApiClient POST /api/community/v2/activity/get/id
markAsBestAnswerV2 multipartApiClient POST /api/community/v2/activity/reaction/comment/mark_as_answer
fetchChildCommentsV2 apiClient POST /api/community/v2/activity/reaction/id/child/comment
actionChildCommentV2 multipartApiClient POST /api/community/v2/activity/reaction/comment/like/update
reportPostV2 multipartApiClient POST /api/community/v2/activity/post/report
blockUserV2 multipartApiClient POST /api/community/v2/follower/block
unblockUserV2 multipartApiClient POST /api/community/v2/follower/unblock
bookmarkPostV2 apiClient POST /api/community/v2/activity/post/bookmark/add
bookmarkRemoveV2 apiClient POST /api/community/v2/activity/post/bookmark/remove
turnOffCommentsV2 multipartApiClient POST /api/community/v2/activity/post/update_comments_state
pinPostOnFeedV2 multipartApiClient POST /api/community/v2/activity/post/pin
unPinPostOnFeedV2 multipartApiClient POST /api/community/v2/activity/post/unpin
addBookmarkOfActivityV2 multipartApiClient POST /api/community/v2/activity/post/bookmark/add
deleteActivityV2 multipartApiClient POST /api/community/v2/activity/post/delete
getCommunityDetailsRolesV2 multipartApiClient GET /api/community/v2/role/get
fetchNotificationsV2 multipartApiClient POST /api/community/v2/notification/get
markReadNotificationV2 multipartApiClient POST /api/community/v2/notification/mark_read
markSeenNotificationV2 multipartApiClient POST /api/community/v2/notification/mark_seen
getReportsV2 multipartApiClient POST /api/community/v2/activity/post/reported/get
getBookmarkListV2 apiClient POST /api/community/v2/get_feed/bookmark
blockedMembersV2 multipartApiClient POST /api/community/v2/follower/blockedlist
addToPackages apiClient POST /v2/api/package/update_offering_from_ships
fetchBottomTabs apiClient GET /api/community/v2/space/bottom_tabs
fetchShipsByRefCode apiClient POST /v2/api/package/fetch_ship_by_ref_code
searchGroupsChannels multipartApiClient POST /api/community/networking/search
getNetworkingPeople multipartApiClient POST /api/community/networking/people
getWorkDetails multipartApiClient POST /api/community/networking/work
getCertificateStatus multipartApiClient POST /api/course/certificate-seen
getCohortForum multipartApiClient POST /api/course/feed
addCommentForum multipartApiClient POST /api/course/discussion-forum/activity/create
addCommentLike multipartApiClient POST /api/course/discussion-forum/like/update
addCommentReply multipartApiClient POST /api/course/discussion-forum/comment/add
getCommentReply multipartApiClient POST /api/course/discussion-forum/comment/get
addReplyLike multipartApiClient POST /api/course/discussion-forum/comment/add/reaction
editCommentForum multipartApiClient POST /api/course/discussion-forum/activity/update
editReplyForum multipartApiClient POST /api/course/discussion-forum/comment/edit
delCommForum multipartApiClient POST /api/course/discussion-forum/activity/remove
delReplyForum multipartApiClient POST /api/course/discussion-forum/comment/remove
getUserProfileOfferings apiClient POST /api/community/user-purchases/consolidate
editVerification multipartApiClient POST /api/community/follower/edit_user_profile/verify
editLabel multipartApiClient POST /api/community/follower/edit_user_profile/label
getFollowerDataAnalytics multipartApiClient POST /api/community/follower/get_analytics_data
getDevaDaveUserSecret multipartApiClient POST /api/deva_dave/initialize_user
fetchFeedEventsOwner multipartApiClient POST /api/community/offerings/upcoming/events/creator
fetchFeedEventsUser multipartApiClient POST /api/community/offerings/upcoming/events
fetchTestimonials multipartApiClient GET /api/community/v2/testimonial
createTestimonial multipartApiClient POST /api/community/v2/add/testimonial
removeTestimonials multipartApiClient POST /api/community/v2/delete/testimonial
approveTestimonials multipartApiClient POST /api/community/v2/approve/testimonial
searchAllPurchases multipartApiClient POST /api/community/v2/searchofferings/search/purchased
searchAllOfferings multipartApiClient POST /api/community/v2/searchofferings/search/offering
fetchCertificateDetails multipartApiClient GET /api/course/get-generated-certificate-details/a%2Fb
fetchIsPartOfChat multipartApiClient POST /api/community/follower/is_part_of_any_chat
sendNotificationToUnPurchasedUsers multipartApiClient POST /api/community/pn/sendtounpurchased
updateBufferNudgeSeen multipartApiClient PATCH /api/installment/i1/p1
fetchMediaUploadValidations multipartApiClient GET /api/community/v2/pre_media_upload_validations
getAllPublicOfferings multipartApiClient GET /api/offer/consumer/get_public_offers_for_offering?offering_id=o1
sendVideoNotPlayingAlertToSlack none POST https://alerts.test/services/a
`;

const sent: string[] = [];

const recorderFor =
  (client: string): AxiosAdapter =>
  async (config) => {
    const address = axios.getUri({ url: config.url, params: config.params, baseURL: '' });
    sent.push(`${client} ${config.method?.toUpperCase()} ${address}`);
    return { data: {}, status: 200, statusText: '', headers: {}, config };
  };

type AnyFunction = (...args: unknown[]) => unknown;

/** Sample arguments where a function takes others than a body and a callback. */
const samples: Record<string, (done: AnyFunction) => unknown[]> = {
  getDashboardTabsData: (done) => ['/earnings', {}, done],
  loadGroupsFilters: (done) => [{ limit: 10, offset: 0 }, done],
  loadFilteredGroups: (done) => [{ limit: 10, offset: 20 }, [], done],
  uploadCourseFile: (done) => [new FormData(), undefined, undefined, done],
  uploadCourseVideo: (done) => [new FormData(), undefined, undefined, done],
  deleteChannel: () => [{}, 'zove_group'],
  uploadFiles: (done) => [{}, new FormData(), undefined, undefined, done],
  getQuizResult: () => ['l1'],
  fetchCertificateDetails: () => [{ data: 'a/b' }],
  updateBufferNudgeSeen: () => [{}, { intallment_id: 'i1', plan_id: 'p1' }],
  getAllPublicOfferings: () => [undefined, { offering_id: 'o1', installment_id: undefined }],
};

beforeAll(() => {
  for (const [name, client] of Object.entries(clients)) client.defaults.adapter = recorderFor(name);
  axios.defaults.adapter = recorderFor('none');
});

test.each([
  ['accountApi', accountApi, accountTable],
  ['communityApi', communityApi, communityTable],
])('the known functions of %s call their endpoints', async (_name, api, table) => {
  const expected = table.trim().split('\n');
  const calls: string[] = [];
  for (const name of new Set(expected.map((row) => row.split(' ')[0]!))) {
    const fn = (api as unknown as Record<string, AnyFunction>)[name]!;
    sent.length = 0;
    await new Promise<void>((resolve) => {
      // A function may return before its request is sent.
      const done = () => sent.length && resolve();
      const reply = fn(...(samples[name]?.(done) ?? [{}, done]));
      if (reply instanceof Promise) void reply.then(done);
    });
    calls.push(...sent.map((call) => `${name} ${call}`));
  }
  expect(calls.sort()).toEqual(expected.sort());
});

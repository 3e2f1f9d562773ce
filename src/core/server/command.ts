/** What callers name a command: a misspelt name doesn't compile. */
export type CommandName = (typeof names)[number]

// biome-ignore format: one name a line would take 350 lines
const names = [
  'activeSetCategories', 'activityNewsTaskCoupon', 'activityNewsTaskIngReward', 'addCartItem', 'answerDel',
  'answerInvite', 'answerQuestion', 'answerReply', 'appFilter', 'appFilterCount', 'applyDistributor',
  'applyDistributorCheck', 'appReviewsDel', 'appShopBlackList', 'appShopMessageHistory', 'appShopMessageList',
  'appShopMessageRevert', 'appShopOrderList', 'appShopOrderQuery', 'appShopSendMessage', 'ask', 'askDel',
  'baclanceInfo', 'balanceCashOut', 'balanceRecordFilter', 'bindPhoneMini', 'bindQQ', 'bindWX', 'bootAd',
  'cancelBindQQ', 'cancelBindWX', 'cancelShopOrder', 'cashOutConfirmContractREZ', 'cashOutSignContractREZ',
  'cashOutSignContractZHX', 'cdmAuthorThreadSave', 'checkIsDistrobitor', 'childHeightList', 'childWeightList',
  'circleTopInfo', 'cmdActivityBalanceRecord', 'cmdActivityBaseInfo', 'cmdActivityFilter', 'cmdActivityGoldRecord',
  'cmdActivityInviteRecord', 'cmdActivityQuery', 'cmdActivityReceive', 'cmdAnswerReplyList', 'cmdAppOrAppItem',
  'cmdAppReviewsAdd', 'cmdAppReviewsDetail', 'cmdAppReviewsLike', 'cmdAppReviewsModelScore', 'cmdAppReviewsMy',
  'cmdAppReviewsUpdate', 'cmdAppReviewsUpdateScoreAndCost', 'cmdAskInviteRecomList', 'cmdAuthorAnswerSave',
  'cmdbrowseShare', 'cmdClearBrowserApp', 'cmdCommunityInit', 'cmdCreateVote', 'cmdDeleteAnswerReply', 'cmdDeleteVote',
  'cmdDistributorRrderDetails', 'cmdEditShopApplyNotifyResult', 'cmdEnterCommunity', 'cmdFamEduBrowse', 'cmdFiftBuy',
  'cmdFiftBuyRecord', 'cmdGetAppCourseElements', 'cmdGetArticlePosterDetail', 'cmdGetContainAppSubjectList',
  'cmdGetExchangeInfo', 'cmdgetNotifyDistributor', 'cmdGetNotifyIncome', 'cmdGetRecommendBrowserApp',
  'cmdGetSearchBrowserApp', 'cmdGetShopConfig', 'cmdGetSubjectSetList', 'cmdGetUserBrowserApp', 'cmdGetUserHotApp',
  'cmdGiftCodeExchange', 'cmdGiftCodeVerify', 'cmdGiftDetail', 'cmdH5AskAnswerList', 'cmdH5DiaryRecommendList',
  'cmdH5ThreadCommentList', 'cmdH5ThreadRecommendList', 'cmdInviteDownload', 'cmdIsHavePhoneUser', 'cmdIsShowFocusList',
  'cmdLikeCircle', 'cmdLoginFromPage', 'cmdMarketCenter', 'cmdMarketPromotionItemQuery', 'cmdMarketShareRecord',
  'cmdMarketShareRecordDetail', 'cmdMarketShareRecordFilter', 'cmdMarketShareRegUser', 'cmdMarketShareView',
  'cmdModifyAsk', 'cmdMyAskAnswerList', 'cmdMyContentList', 'cmdMyDistributorFilter', 'cmdMyReplyList', 'cmdNoticRead',
  'cmdOpenAppFirst', 'cmdPromptDistributorPromotion', 'cmdPromptDistributorShare', 'cmdQueryChannel', 'cmdQueryCircle1',
  'cmdQueryForumByAppId', 'cmdQueryItemCommssionRules', 'cmdQueryMyCircle', 'cmdQueryVote', 'cmdReadFromRecommend',
  'cmdRecommendCircle', 'cmdReplyReviews', 'cmdScoringSystemQuery', 'cmdSearchCircle', 'cmdSearchContentList',
  'cmdSearchVideoThreadList', 'cmdSelectCircle', 'cmdSetMyCircleIndex', 'cmdShopbuyItemEarning',
  'cmdShopDisCustomerDetail', 'cmdShopDisCustomerList', 'cmdShopGetParamUser', 'cmdShopInviteBecomeDis',
  'cmdShopSaleServiceApply', 'cmdShopSaleServiceApplyCancel', 'cmdShopSaleServiceApplyDetail',
  'cmdShopSaleServiceApplyList', 'cmdShopSaleServiceApplyModify', 'cmdShopSaleServiceApplyPage',
  'cmdShopSaleServiceBuyerComment', 'cmdShopSaleServiceBuyerSend', 'cmdShopSaleServiceBuyList', 'cmdSignAgreement',
  'cmdThreadRelatedVote', 'cmdViewCommentReply', 'collectOperate', 'comfirmGoodsSuccess', 'comment_thread',
  'commentDiary', 'commentReplyList', 'commentThreadReply', 'commonUserDistributorCenter', 'comPromptFamEdu',
  'convertShortUrl', 'createUploadVideo', 'createUploadVideoWorkflow', 'DeleteMyComment', 'DeleteMyReply',
  'DeleteMyThread', 'diaryAdd', 'diaryBookAdd', 'diaryBookDelete', 'diaryBookEdit', 'diaryDetail', 'diaryEdit',
  'diaryList', 'dirayBookDetail', 'dirayDelete', 'distributorGoldIncomeDetail', 'distributorIncomeFilter',
  'distributorIncomeInfo', 'eidtThreadReply', 'errorFeedback', 'famEduList', 'filterFilter', 'finishFamEdu',
  'focusThreadList', 'focusUser', 'forgetpwd', 'forwardArticle', 'getActiveCategories', 'getActivityAppQuery',
  'getAreaData', 'getCartItemList', 'getChannels', 'getCouponDetail', 'getCreatorBill', 'getCreatorReferBill',
  'getCreatorRulesIncomeTip', 'getCreatorRulesLevelTip', 'getCreatorRulesTip', 'getCreatorWorkList',
  'getDirectDistributorDetail', 'getDirectDistributorList', 'getDirtributorParam', 'getDistributorDetail',
  'getDistributorList', 'getFamEduFeedsIdList', 'getFamEduMessages', 'getFamEduTestGrade', 'getFansList', 'getFeedback',
  'getFocusedAsk', 'getFocusList', 'getGoodsProfitList', 'getHousingListBySchool', 'getIdentityCertification',
  'getLogisticsInfo', 'getMarketCenterLevel', 'getMyAreaTags', 'getMyCoupons', 'getMyCreatorCentor', 'getMyDiaryBook',
  'getMyRelations', 'getNotify', 'getNotifyAsk', 'getNotifyCollect', 'getNotifyFocus', 'getNotifyInvite',
  'getNotifyLike', 'getNotifyListByType', 'getNotifyOrder', 'getNotifyReply', 'getNotifyShopchat', 'getQuestionList',
  'getSchoolInfoById', 'getSchoolInfos', 'getSchoolListByAddress', 'getSchoolTags', 'getSchoolTagsByUid',
  'getSchoolThreadsListByTag', 'getShopGoodsListByIds', 'getShopItemDetailList', 'getShopItemTogetherList',
  'getShopKeyWordList', 'getShopOrderDetail', 'getShopOrderNum', 'getShopOrders', 'getShopReviewList',
  'getShopSecondaryGoodsList', 'getStudentStatusList', 'getSubjectClassList', 'getSubjectList',
  'getThreadListByActivityId', 'getThreadsListByTag', 'getToolsStudentCity', 'getUpgradeSchoolList', 'getUserInfos',
  'getUserPageStatus', 'getVideoUrl', 'getVideoUrlInfo', 'getViewFollowedInfoList', 'getViewInfo', 'getViewInfoList',
  'heartBeat', 'likeCirle', 'likeOperate', 'loginByPwd', 'marketCouponGet', 'marketPromotionDetail', 'marketShareCash',
  'marketShareCoupon', 'modificationIntro', 'modifyPassword', 'modifyPhone', 'myFavAnswer', 'myFavDiaryBook',
  'myFavInfo', 'myFocusSchoolList', 'myGoldRecord', 'myInfo', 'mySetIcon', 'myVerifyPhone', 'post', 'postFeedback',
  'postThreadReply', 'postVideoThread', 'qqLogin', 'queryCommentById', 'queryHousingList', 'queryOnlieApp',
  'queryPushStatus', 'queryReplyById', 'querySchoolList', 'questionLike', 'reg', 'removeBlackList', 'rename',
  'reportViolation', 'searchHotList', 'searchRecommendList', 'searchUser', 'sendAuthCode', 'setAllInvitedRead',
  'setAnswerReward', 'setAskFocusState', 'setChannels', 'setChildHeight', 'setChildWeight', 'setMyAreaTag',
  'setParentHeight', 'setSchoolTags', 'setStudentStatusList', 'setToolsStudentCity', 'setUserPageStatus', 'shareArticle',
  'shopAddressAdd', 'shopAddressDelete', 'shopAddressList', 'shopAddressModify', 'shopBuyBalance', 'shopCheckPosterDis',
  'shopCommentDel', 'shopCommentLike', 'shopCommentList', 'shopGetParam', 'shopIncomApplyArticle',
  'shopIncomApplyDetail', 'shopIncomApplyList', 'shopIncomApplySend', 'shopIncomeApplyAmount', 'shopItemDetail',
  'shopMessageHistory', 'shopOnlineAppDetail', 'shopOrder3rdPay', 'shopPostReview', 'shopSearchRecommendList',
  'shopSendGoodMessage', 'shopSendMessage', 'shopShareBrowse', 'shopSupplierCategory', 'thirdEduGhFocus',
  'thirdEduGhVip', 'thirdLogin', 'thirdLoginMiniOfficial', 'thirdWeixinForceBind', 'threadReplyList',
  'toolsBabySetDefault', 'toolsBadyEdit', 'toolsBadyList', 'toolsBadyRemove', 'updatePushStatus',
  'updateUserPushNotifyId', 'userOneClickCheck', 'userOneClickLogin', 'userOneClickPassword', 'userVisitorReg',
  'viewAnswer', 'viewAsk', 'viewAskAnswers', 'viewCate', 'viewCommentFeeds', 'viewCommentsList', 'viewSpecialComments',
  'viewSpecialCommentsReply', 'viewThread', 'voteLog', 'weixinLogin',
] as const

const unlikeTheirNames: Partial<Record<CommandName, string>> = {
  checkIsDistrobitor: 'cmd_market_is_distributor',
  getCartItemList: 'cmd_cart_item_list',
  getShopItemDetailList: 'cmd_shop_item_detail_list',
}

/** shopItemDetail → cmd_shop_item_detail, cmdQueryVote → cmd_query_vote */
function pathOf(name: CommandName): string {
  const words = name.replace(/^cmd/, '').replace(/([a-z0-9])([A-Z])/g, '$1_$2')
  return unlikeTheirNames[name] ?? `cmd_${words.toLowerCase()}`
}

/** The path of every command of the server. */
export const command = Object.fromEntries(names.map((name) => [name, pathOf(name)])) as Record<CommandName, string>

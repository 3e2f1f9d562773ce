/*
 * Builds the table that gives each route its title, bar and screen, and hands it to the kit with
 * the tabs, aliases and preload lists. All of this happens once, as the module loads: kitBar and
 * ownBar go through page, which gives each entry a loader but calls none. The loader comes from
 * firstScreens if the file is a key there; otherwise it goes through fetchScreen, which looks the
 * file up in the table of screens.ts. The keys of the table also feed the kit's route types, so a
 * page added here becomes known to the type checker as well.
 */
import type { Component } from 'vue'
import HomeScreen from '@/features/feed/home/HomeScreen.vue'
import { definePages, type PageRegistry, type PageSettings } from '@/kit/pages'

// What a start shows: the home tab, the first time the login, and after a tap an article. The other screens come by
// way of screens.ts.
const firstScreens: Record<string, () => Promise<{ default: Component }>> = {
  'feed/home/HomeScreen': async () => ({ default: HomeScreen }),
  'account/login/LoginScreen': () => import('@/features/account/login/LoginScreen.vue'),
  'reading/article/ArticleScreen': () => import('@/features/reading/article/ArticleScreen.vue'),
}

/**
 * Every page of the app: its title, and its screen as "feed/home/HomeScreen" for features/feed/home/HomeScreen.vue.
 * `kitBar` pages stand under the kit's title bar, `ownBar` pages draw their own.
 */
export const pages = {
  // account
  'pages/my/my': ownBar('我的', 'account/my/MyScreen'),
  'pages/login/login': ownBar('登录', 'account/login/LoginScreen'),
  'pages/login/login-password/login-password': kitBar('', 'account/login/PasswordLoginScreen'),
  'pages/login/login-password/forget-password': kitBar('找回密码', 'account/login/ForgetPasswordScreen'),
  'pages/login/bind-phone/bind-phone': kitBar('绑定手机号', 'account/security/BindPhoneScreen'),
  'pages/login/complete-information/complete-information': ownBar('完善信息', 'account/profile/CompleteProfileScreen'),
  'pages/agreement/agreement': ownBar('用户协议与隐私政策', 'account/documents/AgreementScreen'),
  'pages/agreement/privacy': ownBar('隐私政策', 'account/documents/PrivacyScreen'),
  'pages/feedback/error-feedback': kitBar('纠错', 'account/ErrorReportScreen'),
  'pages/preview/preview-images': ownBar('图片预览', 'account/viewers/ImagePreviewScreen'),
  'pages/preview/preview-web-view': kitBar('', 'account/viewers/PreviewWebViewScreen'),
  'mine/web_view/web_view': kitBar('', 'account/viewers/WebViewScreen'),
  'mine/web_view/web_view_back': kitBar('', 'account/viewers/EmptyScreen'),
  'mine/attention/attentionH5': kitBar('关注公众号', 'account/FollowGuideScreen'),
  'mine/setting': ownBar('设置', 'account/settings/SettingsScreen'),
  'mine/edit': kitBar('编辑资料', 'account/profile/EditProfileScreen'),
  'mine/push/push': kitBar('推送设置', 'account/settings/PushSettingsScreen'),
  'mine/safe/safe': kitBar('账号与安全', 'account/security/AccountSecurityScreen'),
  'mine/safe/set_phone': kitBar('更换手机号', 'account/security/ChangePhoneScreen'),
  'mine/safe/set_password': kitBar('设置密码', 'account/security/SetPasswordScreen'),
  'mine/black-list/black-list': kitBar('黑名单', 'account/settings/BlackListScreen'),
  'mine/about/about': kitBar('关于Velmora', 'account/documents/AboutScreen'),
  'mine/about/about_desc': kitBar('关于Velmora', 'account/documents/AboutDetailScreen'),
  'mine/location/location-selection': kitBar('选择位置', 'account/LocationScreen'),

  // reading
  'pages/index/news/news': ownBar('正文', 'reading/article/ArticleScreen'),

  // feed
  'pages/index/index': ownBar('首页', 'feed/home/HomeScreen'),
  'pages/index/editFeedsChannel/editFeedsChannel': kitBar('', 'feed/channels/ChannelEditorScreen'),

  // publishing
  'community/post/post': ownBar('发布帖子', 'publishing/post/PostScreen'),
  'community/post/post-select': ownBar('发布设置', 'publishing/post/PostSettingsScreen'),
  'community/post/score-cost': kitBar('评分/花费', 'publishing/app-score/ScoreCostScreen'),
  'community/post/vote': ownBar('投票', 'publishing/vote/VoteScreen'),
  'community/post/circle': ownBar('选择圈子', 'publishing/circle-chooser/CircleScreen'),
  'community/post/ks-circle-score': ownBar('APP评分', 'publishing/app-score/AppScoreScreen'),
  'community/post/associated-goods': kitBar('关联商品', 'publishing/goods/RelatedGoodsScreen'),
  'community/selectCategory/selectCategory': kitBar('选择分区', 'publishing/post/PartitionScreen'),

  // circles
  'pages/community/community': ownBar('社区', 'circles/tab/CommunityScreen'),
  'circleManage/choiceCircle': kitBar('选择圈子', 'circles/tab/ChooseCirclesScreen'),
  'community/post/circle-detail': ownBar('圈子', 'circles/home/CircleHomeScreen'),
  'community/thread_list/thread_list': ownBar('分区', 'feed/topics/PartitionThreadsScreen'),
  'community/thread_list/school_tag_list': ownBar('学校动态', 'feed/topics/SchoolTagScreen'),
  'community/comment-detail/comment-detail': ownBar('评论详情', 'circles/comments/CommentScreen'),

  // mall
  'pages/mall-hall/mall-hall': ownBar('商城', 'mall/tab/MallScreen'),
  'mall-sub-pack/mall-cate/mall-cate': ownBar('全部分类', 'mall/categories/CategoriesScreen'),
  'mall-sub-pack/mall-product-list': ownBar('商品列表', 'mall/list/GoodsListScreen'),
  'mall-sub-pack/mall-product-detail': ownBar('商品详情', 'mall/goods-page/GoodsScreen'),

  // cart
  'mall-sub-pack/mall-product-cart': kitBar('购物车', 'cart/CartScreen'),
  'mall-sub-pack/mall-product-additem/mall-product-additem': ownBar('凑单', 'cart/add-ons/AddOnScreen'),
  'mall-sub-pack/mall-product-showitem/mall-product-showitem': ownBar('店铺商品', 'cart/add-ons/SupplierGoodsScreen'),
  'mall-sub-pack/mall-product-together-list': kitBar('凑单', 'cart/add-ons/OrderAddOnScreen'),
  'mall-sub-pack/mall-supplier-product-together-list': kitBar('限时优惠', 'cart/add-ons/LimitedOfferScreen'),

  // addresses
  'mall-sub-pack/shipping-address/address-list': kitBar('收货地址', 'addresses/AddressListScreen'),
  'mall-sub-pack/shipping-address/add': kitBar('新建收货地址', 'addresses/AddAddressScreen'),
  'mall-sub-pack/shipping-address/modify': kitBar('编辑收货地址', 'addresses/ModifyAddressScreen'),

  // checkout
  'mall-sub-pack/mall-product-order': kitBar('确认订单', 'checkout/single/SingleOrderScreen'),
  'mall-sub-pack/mall-product-multiple-order': kitBar('确认订单', 'checkout/order/MultipleOrderScreen'),
  'mall-sub-pack/h5-pay-return-page': kitBar('支付结果', 'checkout/payment/PayReturnScreen'),
  'mall-sub-pack/h5-weixin-code-return': kitBar('微信支付', 'checkout/payment/WeixinCodeReturnScreen'),
  'mall-sub-pack/h5-weixin-pay-success': kitBar('支付成功', 'checkout/payment/WeixinPaySuccessScreen'),
  'mall-sub-pack/reward-amount/reward-amount': ownBar('悬赏金额', 'checkout/bounty/BountyScreen'),
  'mall-sub-pack/reward-amount/reward-explain': kitBar('悬赏说明', 'checkout/bounty/BountyRulesScreen'),

  // courses
  'pages/online-education/online-education': kitBar('在线教育', 'courses/catalogue/CatalogueScreen'),
  'mall-sub-pack/course-selection/course-selection': ownBar('选课', 'courses/selection/SelectionScreen'),
  'mall-sub-pack/online-education/online-education-detail': ownBar('应用详情', 'courses/app-page/AppScreen'),
  'mall-sub-pack/online-education/h5-subject': ownBar('课程要素', 'courses/app-page/SharedElementsScreen'),

  // reviews
  'mall-sub-pack/online-education/write-remark': ownBar('点评', 'reviews/writing/WriteReviewScreen'),
  'mall-sub-pack/online-education/remark-info': ownBar('点评详情', 'reviews/detail/ReviewScreen'),
  'mall-sub-pack/online-education/paraphrase': kitBar('评分体系释义', 'reviews/scores/ScoringScreen'),

  // comparison
  'mall-sub-pack/course-comparison/course-contrast': ownBar('课程对比', 'comparison/ComparisonScreen'),
  'mall-sub-pack/course-comparison/select-app': ownBar('选择应用', 'comparison/AppPickerScreen'),

  // schools
  'packageTools/school-choice/school-choice': ownBar('学校库', 'schools/list/SchoolListScreen'),
  'packageTools/school-choice/school-detail': ownBar('学校详情', 'schools/document/SchoolScreen'),
  'packageTools/school-choice/school-detail-gallery': ownBar('学校相册', 'schools/document/SchoolGalleryScreen'),
  'packageTools/school-choice/school-news-more/school-news-more': ownBar('学校资讯', 'schools/news/SchoolNewsScreen'),
  'packageTools/school_counterpart/school_counterpart_main': kitBar(
    '小学对口初中',
    'schools/districts/CounterpartEntryScreen',
  ),
  'packageTools/school_counterpart/school_counterpart_tools': kitBar(
    '对口查询',
    'schools/districts/CounterpartSearchScreen',
  ),
  'packageTools/school_counterpart/school_counterpart_result': kitBar(
    '对口查询结果',
    'schools/districts/CounterpartResultScreen',
  ),
  'packageTools/school_counterpart/school_counterpart_rules': kitBar(
    '对口入学规则',
    'schools/districts/CounterpartRulesScreen',
  ),
  'packageTools/school_district_housing/school_district_housing_main': ownBar(
    '学区房',
    'schools/districts/HousingEntryScreen',
  ),
  'packageTools/school_district_housing/school_district_housing_tools': ownBar(
    '学区房查询',
    'schools/districts/HousingSearchScreen',
  ),
  'packageTools/school_district_housing/school_district_housing_result': ownBar(
    '学区房查询结果',
    'schools/districts/HousingResultScreen',
  ),
  'packageTools/school_district_housing/school_district_housing_rules_area': ownBar(
    '政策和规则',
    'schools/districts/HousingDistrictsScreen',
  ),
  'packageTools/school_district_housing/school_district_housing_rules': ownBar(
    '政策和规则',
    'schools/districts/HousingRulesScreen',
  ),

  // sharing
  'mall-sub-pack/extend-goods/extend-poster': kitBar('推广海报', 'sharing/posters/GoodsPosterScreen'),
  'mall-sub-pack/extend-goods/new-poster': ownBar('生成海报', 'sharing/posters/ArticlePosterScreen'),
  'pages/guest/cdkey-statistics': kitBar('渠道数据查询', 'sharing/CdkeyStatisticsScreen'),
  'pages/operation/invitation-download': ownBar('下载Velmora', 'sharing/invitation/InvitationScreen'),

  // distributor
  'mine/distributor/distributor': ownBar('分销中心', 'distributor/centre/CentreScreen'),
  'mine/distributor/distributor-common': kitBar('成为分销员', 'distributor/membership/BecomingScreen'),
  'mine/distributor/distributor-rules': kitBar('规则说明', 'distributor/membership/DistributorRulesScreen'),
  'mine/distributor/apply/apply': ownBar('申请分销员', 'distributor/invitation/ApplyScreen'),
  'mine/distributor/level/distributor-level': kitBar('分销员等级', 'distributor/membership/LevelScreen'),
  'mine/distributor/level/level-up-agreement': ownBar('分销员协议', 'distributor/membership/AgreementScreen'),
  'mine/distributor/client/client': ownBar('我的客户', 'distributor/customers/CustomersScreen'),
  'mine/distributor/client/client-details': kitBar('客户详情', 'distributor/customers/CustomerScreen'),
  'mine/distributor/client/client-rules': kitBar('客户规则', 'distributor/membership/CustomerRulesScreen'),
  'mine/distributor/order/order': ownBar('分销订单', 'distributor/orders/OrdersScreen'),
  'mine/distributor/orderdetails': kitBar('订单详情', 'distributor/orders/OrderDetailScreen'),
  'mine/distributor/invite/invite': ownBar('直属分销员', 'distributor/team/TeamScreen'),
  'mine/distributor/invite/invite-detail': ownBar('分销员详情', 'distributor/team/TeamMemberScreen'),
  'mine/temporary/activity': ownBar('限时免费申请', 'distributor/invitation/CampaignScreen'),
  'mine/temporary/exclusive': ownBar('专属免费申请', 'distributor/invitation/ExclusiveScreen'),

  // promotion
  'mall-sub-pack/extend-goods/extend-goods': ownBar('推广商品', 'promotion/goods/PromotableGoodsScreen'),
  'mall-sub-pack/extend-goods/extend-goods-2nd': ownBar('推广详情', 'promotion/goods/GoodsPromotionScreen'),
  'mall-sub-pack/extend-goods/online-app-detail': kitBar('', 'promotion/goods/AppGoodsScreen'),
  'mine/distributor/goods-material': kitBar('收益规则', 'promotion/goods/CommissionRulesScreen'),
  'mine/distributor/cash/cash-detail': ownBar('现金收益明细', 'promotion/income/CashDetailScreen'),
  'mine/distributor/gold/gold-detail': ownBar('金币收益明细', 'promotion/income/GoldDetailScreen'),
  'mine/distributor/apply-cash/apply-cash': kitBar('提交申请', 'promotion/claims/ClaimScreen'),
  'mine/distributor/apply-cash/create-select': kitBar('选择作品', 'promotion/claims/ProofPickerScreen'),
  'mine/distributor/apply-cash/apply-record': kitBar('申请记录', 'promotion/claims/ClaimRecordsScreen'),
  'mine/distributor/apply-cash/apply-record-detail': kitBar('申请详情', 'promotion/claims/ClaimDetailScreen'),
  'mine/distributor/publish/publish': ownBar('推广记录', 'promotion/records/RecordsScreen'),
  'mine/distributor/publish/publish-detail': kitBar('推广详情', 'promotion/records/RecordScreen'),

  // orders
  'mine/order/order': kitBar('我的订单', 'orders/list/MyOrdersScreen'),
  'mine/order/order-detail/order-detail': kitBar('订单详情', 'orders/detail/OrderDetailScreen'),
  'mine/order/logistics/logistics': kitBar('物流信息', 'orders/detail/LogisticsScreen'),
  'mine/order/goods-success/goods-success': kitBar('交易成功', 'orders/review/GoodsSuccessScreen'),
  'mall-sub-pack/goods_use_desc': kitBar('使用说明', 'orders/detail/UsageScreen'),
  'mall-sub-pack/shop-comment/shop-comment': ownBar('商品评价', 'orders/review/GoodsReviewScreen'),
  'packageTools/afterSale/after-sale': ownBar('退换/售后', 'orders/after-sale/CentreScreen'),
  'packageTools/afterSale/select-after-sale-type': ownBar('选择售后类型', 'orders/after-sale/TypeChoiceScreen'),
  'packageTools/afterSale/select-shop': ownBar('选择商品列表', 'orders/after-sale/GoodsChoiceScreen'),
  'packageTools/afterSale/after-application': ownBar('申请退款', 'orders/after-sale/ApplicationScreen'),
  'packageTools/afterSale/submit-success': ownBar('提交成功', 'orders/after-sale/SubmitSuccessScreen'),
  'packageTools/afterSale/after-sale-detail': ownBar('服务单详情', 'orders/after-sale/RequestScreen'),
  'packageTools/afterSale/step-detail': ownBar('进度详情', 'orders/after-sale/HistoryScreen'),
  'packageTools/afterSale/sale-comment': ownBar('评价售后服务', 'orders/after-sale/RatingScreen'),
  'mall-sub-pack/customer-service/customer-service': kitBar('在线客服', 'orders/chat/BuyerChatScreen'),
  'mall-sub-pack/customer-service/service-master': ownBar('在线客服', 'orders/chat/StaffChatScreen'),
  'mine/serve-center/serve-center': ownBar('客服中心', 'orders/service-centre/ServiceCentreScreen'),
  'mine/serve-center/order-detail': ownBar('用户订单', 'orders/service-centre/BuyerOrdersScreen'),

  // wallet
  'mine/gold-coin/my_wallet': kitBar('我的钱包', 'wallet/WalletScreen'),
  'mine/gold-coin/small-change/small-change': ownBar('我的余额', 'wallet/balance/BalanceScreen'),
  'mine/gold-coin/small-change/real-name': kitBar('实名认证', 'wallet/real-name/RealNameScreen'),
  'mine/gold-coin/small-change/balance-record': kitBar('余额明细', 'wallet/movements/BalanceRecordsScreen'),
  'mine/gold-coin/gold-coin': ownBar('我的金币', 'wallet/gold/GoldScreen'),
  'mine/gold-coin/gold-record': kitBar('金币明细', 'wallet/movements/GoldRecordsScreen'),
  'mine/gold-coin/coupon': kitBar('我的优惠券', 'wallet/coupons/CouponsScreen'),
  'mine/creator/creator': ownBar('创作中心', 'wallet/creator/CentreScreen'),
  'mine/creator/rules/rules': kitBar('规则说明', 'wallet/creator/RulesScreen'),
  'mine/creator/level/level': ownBar('创作者等级', 'wallet/creator/LevelScreen'),
  'mine/creator/work-list/work-list': kitBar('我的作品', 'wallet/creator/WorksScreen'),
  'mine/creator/bill/bill': ownBar('收益明细', 'wallet/creator/BillScreen'),

  // answers
  'community/faqs/question-detail/question-detail': ownBar('问题', 'answers/question/QuestionScreen'),
  'community/faqs/answer-detail/answer-detail': ownBar('回答', 'answers/answer/AnswerScreen'),
  'community/faqs/invite/invite': kitBar('邀请回答', 'answers/question/InviteScreen'),
  'community/diary-detail/diary-detail': ownBar('日记本详情', 'answers/diary/DiaryBookScreen'),
  'community/keep-diary/keep-diary': ownBar('新建日记本', 'answers/diary/DiaryBookEditorScreen'),
  'community/keep-diary/select-course': kitBar('选择课程', 'answers/diary/DiaryCourseScreen'),
  'community/video/publish-video': ownBar('编辑信息', 'answers/video/PublishVideoScreen'),
  'community/video/select-video': ownBar('编辑视频', 'answers/video/SelectVideoScreen'),
  'community/video/video-details': ownBar('视频', 'answers/video/VideoScreen'),

  // people
  'mine/person': ownBar('个人主页', 'people/person/PersonScreen'),
  'mine/focus_fans': ownBar('关注和粉丝', 'people/follows/FocusFansScreen'),
  'mine/collection': kitBar('我的收藏', 'people/collections/CollectionScreen'),
  'mine/news-notify/news-notify': kitBar('通知中心', 'people/notices/NoticeCentreScreen'),
  'mine/news-notify/news_box': ownBar('通知', 'people/notices/NoticeBoxScreen'),

  // children
  'packageTools/children_files/children_files': ownBar('孩子档案', 'children/files/ChildListScreen'),
  'packageTools/children_files/edit_file': ownBar('设置孩子信息', 'children/files/ChildEditorScreen'),
  'packageTools/family_education/contentDetails/heightDetail': ownBar('身高体重', 'children/growth/HeightScreen'),
  'packageTools/family_education/contentDetails/heightResult': kitBar(
    '遗传身高',
    'children/growth/InheritedHeightScreen',
  ),
  'packageTools/family_education/contentDetails/manage_height': ownBar(
    '管理身高记录',
    'children/growth/RecordListScreen',
  ),
  'packageTools/student_status/student_status_main': ownBar('资料准备', 'children/student-status/SavedFoldersScreen'),
  'packageTools/student_status/student_status_tools': ownBar('资料准备', 'children/student-status/QuestionnaireScreen'),
  'packageTools/student_status/student_status_folder': ownBar('资料准备', 'children/student-status/FolderScreen'),
  'packageTools/student_status/student_status_file': ownBar('资料详情', 'children/student-status/DocumentScreen'),
  'packageTools/young_ascending_small/young_ascending_small': ownBar('幼升小', 'children/enrolment/GuideScreen'),
  'packageTools/young_ascending_small/admission_process': ownBar('入学流程', 'children/enrolment/ProcessScreen'),
  'packageTools/young_ascending_small/time_arrangement': ownBar('时间安排', 'children/enrolment/TimetableScreen'),
  'packageTools/young_ascending_small/policy_document': ownBar('政策文件', 'children/enrolment/PolicyListScreen'),
  'packageTools/young_ascending_small/policy_document_detail': ownBar('政策文件', 'children/enrolment/PolicyScreen'),
  'packageTools/young_ascending_small/exchange_questions_answers': ownBar(
    '交流问答',
    'children/enrolment/ExchangeScreen',
  ),

  // lessons
  'packageTools/family_education/family_education': ownBar('家庭教育', 'lessons/coach/CatalogueScreen'),
  'packageTools/family_education/record_height/record_height': ownBar('课程', 'lessons/topics/TopicScreen'),
  'packageTools/family_education/I_Interactive/I_Interactive': ownBar('亲子互动', 'lessons/topics/InteractiveScreen'),
  'packageTools/family_education/contentDetails/contentDetails': ownBar('课程内容', 'lessons/reader/LessonScreen'),
  'packageTools/study_coach/study_coach': ownBar('学习辅导', 'lessons/coach/CoachScreen'),

  // activities
  'packageTools/activity/activity': ownBar('活动', 'activities/CentreScreen'),
  'packageTools/activity/cash-activity': ownBar('现金活动', 'activities/invitations/CashLandingScreen'),
  'packageTools/activity/detail': kitBar('奖励明细', 'activities/rewards/RewardsScreen'),
  'packageTools/activity/essay-collection-result': kitBar('获奖名单', 'activities/essays/EssayResultScreen'),
  'mine/conversion/conversion': ownBar('兑换中心', 'activities/gift/GiftScreen'),

  // search
  'mine/search/search': ownBar('搜索', 'search/SearchScreen'),
  'mine/help-feedback/help-feedback': kitBar('反馈与帮助', 'search/help/HelpCentreScreen'),
  'mine/help-feedback/feedbackDetail': kitBar('问题详情', 'search/help/AnswerScreen'),
  'mine/help-feedback/question_feedback': kitBar('反馈与帮助', 'search/help/FeedbackFormScreen'),
  'mine/help-feedback/my_feedback': kitBar('我的反馈', 'search/help/MyFeedbackScreen'),
}

/**
 * Adds the app's routes to the Routes interface of the kit's registry, so the kit can be typed by
 * them without importing this file. TypeScript accepts such an addition only if the path resolves
 * to a real module and the file with the declaration is a module itself, which the imports above
 * make it. Nothing of this block remains at run time; there the table reaches the kit through the
 * definePages call below.
 */
declare module '@/kit/pages/registry' {
  // The names come from the inferred type of pages, so that constant has to stay without a type
  // annotation. With Record<string, ...> on it, keyof would give plain string, and a misspelt
  // route would no longer differ from a real one. As it stands, 'mine/setting' becomes a key and
  // 'mine/settings' doesn't. The value type unknown says nothing about a route beyond its name. An
  // alias is no key of pages, so this adds none of them.
  interface Routes extends Record<keyof typeof pages, unknown> {}
}

/**
 * The four routes are keys of pages, and each text repeats the title given there, so a renamed
 * route or title has to be changed in both places. In each entry selectedIcon is the name of the
 * icon with "-on" added, as in 'home' and 'home-on'. The test beside this file looks at screen
 * files only and wouldn't notice a tab whose route is gone from the table.
 */
const tabs: PageRegistry['tabs'] = [
  { route: 'pages/index/index', text: '首页', icon: 'home', selectedIcon: 'home-on' },
  { route: 'pages/community/community', text: '社区', icon: 'circles', selectedIcon: 'circles-on' },
  { route: 'pages/mall-hall/mall-hall', text: '商城', icon: 'mall', selectedIcon: 'mall-on' },
  { route: 'pages/my/my', text: '我的', icon: 'me', selectedIcon: 'me-on' },
]

/**
 * The key is a route that pages doesn't list, the value is the one that it does. The two differ by
 * one letter in the last part, 'shool-news-more' against 'school-news-more'. The key has to keep
 * its spelling: corrected, it would equal the value and the misspelt route would have no entry
 * left. If the page itself gets another route, the value has to follow, or the alias leads to a
 * route without a page.
 */
const aliases: PageRegistry['aliases'] = {
  'packageTools/school-choice/school-news-more/shool-news-more':
    'packageTools/school-choice/school-news-more/school-news-more',
}

/** What a page probably leads to, by the first folder of the routes */
const preload: PageRegistry['preload'] = {
  'pages/index/index': ['packageTools'],
  'pages/index/news/news': ['community'],
  'pages/mall-hall/mall-hall': ['mall-sub-pack'],
  'mine/search/search': ['mall-sub-pack'],
  'mine/person': ['packageTools', 'community', 'mine'],
}

definePages({ pages, tabs, aliases, preload })

/**
 * Runs while the pages constant above is still being filled, so it has to stay a function
 * declaration. A const arrow function at this place would throw a ReferenceError before the table
 * was complete; the same holds for ownBar and page. The title may be empty, as for
 * 'mine/web_view/web_view', and is passed on as it stands.
 */
function kitBar(title: string, file: string) {
  return page(title, file, true)
}

/**
 * Differs from kitBar in the titleBar flag alone, and the title is stored all the same.
 * ownBar('设置', 'account/settings/SettingsScreen') gives that title, titleBar false and a loader
 * that goes through fetchScreen. Moving a page from one helper to the other calls for a change in
 * its screen too, or it ends up with two bars or with none.
 */
function ownBar(title: string, file: string) {
  return page(title, file, false)
}

/**
 * The file is a path below the features folder without ".vue", and its name has to end in
 * "Screen", because the glob in screens.ts collects no others. It stays in the result beside the
 * PageSettings, where pages.test.ts reads it; to the type checker it is any string, so a wrong one
 * shows up in that test and not in a build. Titles needn't be unique: '订单详情' stands both for
 * 'mine/distributor/orderdetails' and for 'mine/order/order-detail/order-detail'. Only the route
 * tells pages apart.
 */
function page(title: string, file: string, titleBar: boolean): PageSettings & { file: string } {
  // The loader is chosen here, once for each entry, but nothing is loaded until screen is called.
  // This read is also why firstScreens has to stand above pages: placed below, it would not be
  // initialised yet and would throw. 'account/login/LoginScreen' is a key there and gets its
  // direct import, while 'account/login/PasswordLoginScreen' isn't and gets the closure over
  // fetchScreen. The keys must match the file text exactly. A misspelt one raises no error: the
  // page still opens, but has to fetch the table of screens first.
  return { title, file, titleBar, screen: firstScreens[file] ?? (() => fetchScreen(file)) }
}

/**
 * Loads a screen in two steps, first the table and then the module of the component. It resolves
 * to the same shape as the loaders in firstScreens, an object with the component as default, so a
 * caller needn't know which kind it holds. If either import fails, the promise rejects; nothing is
 * caught or tried again here. As the function is async, an error thrown at the lookup arrives as a
 * rejection too.
 */
async function fetchScreen(file: string) {
  // A static import at the top would make the table part of what is loaded at the start. With
  // import() it is fetched when the first page outside firstScreens is opened. Later calls get the
  // module that is already there, since a module is evaluated once, so no cache is needed here.
  const { screens } = await import('./screens')
  // The keys of the glob are paths relative to screens.ts, as its pattern writes them, so the text
  // must begin with "./features/" and end with ".vue": 'mall/tab/MallScreen' becomes
  // './features/mall/tab/MallScreen.vue'. The values are functions, because the glob is lazy, and
  // the call is what starts the import. The "!" has no effect at run time. For a path that the
  // glob didn't find, the lookup gives undefined and the call throws a TypeError; pages.test.ts
  // compares the names with the same pattern to catch that beforehand.
  return screens[`./features/${file}.vue`]!()
}

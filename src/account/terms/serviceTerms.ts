/**
 * The agreement that people accept with their registration. The operator of a site puts his own wording here;
 * {app} stands for the site's name.
 */
export interface TermsSection {
  /**
   * Also serves as the React key of the section, so two sections must not share a title. It may
   * contain {app}: for a site called ABC, '{app}的权力' is shown as 'ABC的权力'.
   */
  title: string;
  /**
   * The property names decide how a part looks, and the screen asks for `lead` first, then `note`,
   * and treats the rest as a clause. The text of a part is its React key, so no two parts of one
   * section may have the same. Don't write numbers into headings or notes, because the screen adds
   * them. Leads are not numbered, but one placed before a note would raise that note's number.
   */
  body: (
    | { lead: string }
    /** Numbered within its section. */
    | { heading: string; text: string }
    | { text: string }
    /** Numbered within its section. */
    | { note: string }
  )[];
}

/**
 * The order here is the order on the page, with a divider above every section but the first.
 * Moving a headed clause renumbers those around it. The section on forming and ending the
 * agreement works differently: it is one clause without a heading, whose four lines carry their
 * own numbers and are joined by line breaks, so they must be renumbered by hand. The {app} marks
 * are plain text in ordinary quotes and are filled in only when the page renders.
 */
export const serviceTerms: TermsSection[] = [
  {
    title: '导言',
    body: [
      { lead: '请在注册前阅读本协议。完成注册，即表示您同意与{app}订立本协议。' },
      { text: '本协议说明您使用{app}帐户时，您与{app}各自的权利和义务。不同意其中任何一条，请不要注册{app}帐户。' },
    ],
  },
  {
    title: '相关定义',
    body: [
      { heading: '用户', text: '用户是在{app}注册了帐户的人。试玩帐户只供熟悉{app}的游戏，不能充值和提现。' },
      { heading: '购彩', text: '购彩是您在{app}选择号码或赛事、确认金额并提交注单。注单以{app}收到并接受的内容为准。' },
      {
        heading: '用户资料',
        text: '用户资料是您提供给{app}的帐号、联系方式、真实姓名和收款帐户，以及使用中产生的记录。',
      },
    ],
  },
  {
    title: '本协议服务范围',
    body: [
      { lead: '帐户的注册、登录和资料管理。' },
      { lead: '彩票、体育赛事和游戏的投注。' },
      { lead: '充值、提现和额度转换。' },
      { lead: '开奖结果、注单和帐户明细的查询。' },
      { lead: '优惠活动、站内信和在线客服。' },
    ],
  },
  {
    title: '用户义务',
    body: [
      { heading: '全面遵守本协议的义务', text: '您使用{app}的各项服务时，应遵守本协议和页面上公布的玩法规则。' },
      { heading: '如实提供用户资料义务', text: '真实姓名须与收款帐户的姓名一致。资料有误时，{app}无法为您办理提现。' },
      { heading: '对应注册义务', text: '每人只注册一个{app}帐户，并由本人使用。' },
      { heading: '保持用户名义务', text: '帐号注册后不能更改。您可以在{app}另设昵称和头像。' },
      {
        heading: '保护帐户资料义务',
        text: '登录密码和资金密码只应由您本人知道，{app}的客服不会向您索取。发现帐户被他人使用，请立即修改密码并联系{app}。',
      },
      { heading: '遵守网络安全管理的义务', text: '请不要利用{app}发布或传送违法的内容。' },
      { heading: '保护网站安全的义务', text: '请不要以程序或其他手段干扰{app}的运行，或取得{app}其他用户的资料。' },
      { heading: '承担银行费用的义务', text: '银行或支付机构就充值和提现收取的费用由您承担，{app}另有说明的除外。' },
    ],
  },
  {
    title: '{app}的权力',
    body: [
      { heading: '管理用户帐户的权利', text: '帐户违反本协议时，{app}可以限制其部分功能，或停止其使用。' },
      {
        heading: '修改本协议条款的权利',
        text: '{app}可以修改本协议，并在页面上公布。公布后您继续使用{app}，即表示接受修改后的内容。',
      },
      {
        heading: '用户向{app}提出购彩请求',
        text: '注单提交后，{app}核对期号、赔率、限额和余额。不符合时注单不成立，{app}不扣除金额。',
      },
      {
        heading: '兑奖、领取奖金、分配奖金的权利和义务',
        text: '开奖后{app}按注单接受时的赔率结算，奖金直接记入您的{app}余额。',
      },
      { heading: '制止公款购彩的权利', text: '发现以公款购彩时，{app}有权拒绝注单，并停止该{app}帐户。' },
      {
        heading: '制止未满18周岁的未成年人购买彩票的权利',
        text: '未满18周岁的人不得使用{app}，已注册的帐户将被停止。',
      },
    ],
  },
  {
    title: '{app}"的义务"',
    body: [
      { heading: '用户帐户资料保护义务', text: '{app}保护您的资料，只在提供服务或法律要求时使用。' },
      { heading: '公布中奖情况的义务', text: '{app}公布每期开奖结果。您可以在{app}的注单中查看自己的中奖情况。' },
      { heading: '转帐义务', text: '您以正确的资金密码申请提现并通过审核后，{app}把款项转到您绑定的收款帐户。' },
    ],
  },
  {
    title: '协议成立、变更和终止',
    body: [
      {
        text: [
          '1.您在{app}完成注册时，本协议成立。',
          '2.本协议的变更以{app}公布的内容为准。',
          '3.您可以随时停止使用，并向{app}申请关闭帐户。',
          '4.协议终止前已被接受的注单，{app}仍按规则结算。',
        ].join('\n'),
      },
    ],
  },
  {
    title: '免责条款',
    body: [
      { lead: '在下列情况下，{app}不承担由此造成的损失：' },
      { heading: '用户资料泄露', text: '因您把{app}的密码告诉他人，或在他人的设备上保存密码而造成的泄露。' },
      { heading: '不可抗力及不可预见的情势发生', text: '自然灾害、网络或电力中断等{app}无法控制的事件。' },
      { heading: '用户原因或第三方原因造成损失', text: '您在{app}填写了错误的资料，或银行、支付机构出现延误。' },
      { heading: '用户购彩而产生的损失', text: '购彩有输有赢，结果由您自行承担。请量力而行。' },
      { heading: '用户使用链接或下载资料产生的损害', text: '从{app}打开的其他网站由其经营者负责。' },
    ],
  },
  {
    title: '合同组成',
    body: [
      {
        text: '本协议由以上条款和{app}公布的玩法规则、活动规则共同组成。\n两者不一致时，以{app}就该项服务公布的规则为准。',
      },
    ],
  },
  {
    title: '注意事项',
    body: [
      { note: '请在提交前核对注单。已接受的注单只能按玩法规则撤销。' },
      { note: '首次提现前，请设置资金密码并绑定收款帐户。' },
      { note: '充值时请使用页面上当次显示的收款资料。' },
      { note: '不要在公用设备上保存密码，离开时请退出登录。' },
      { note: '理性购彩，未满18周岁者禁止购彩。' },
    ],
  },
];

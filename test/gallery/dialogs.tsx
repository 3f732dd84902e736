/*
 * Gives each dialog of the kit a button that opens it with sample content. `openers` maps the
 * button's text to a function, and the page prints what that function's result resolves to, so
 * both the look and the answer can be checked. Some entries exist to strain the layout with very
 * long text or little content. DialogHost must stand around the buttons for the dialogs to have a
 * place to appear.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { SmallButton } from '@/ui/controls/buttons';
import { TwoBtnAlert } from '@/ui/dialogs/AlertLayout';
import { showActionSheet } from '@/ui/dialogs/actionSheet';
import { showAlert, showConfirm } from '@/ui/dialogs/alerts';
import { confirmModalHolder } from '@/ui/dialogs/confirmModal';
import { showContactService } from '@/ui/dialogs/contactService';
import { CouponGuideLine } from '@/ui/dialogs/couponGuide';
import { DateRangeFilter } from '@/ui/dialogs/DateRangeFilter';
import { DialogHost } from '@/ui/dialogs/DialogHost';
import { showDatePicker } from '@/ui/dialogs/datePicker';
import { closeDialog, openDialog } from '@/ui/dialogs/dialogStack';
import { CanNotWithDraw } from '@/ui/dialogs/guestRestriction';
import { LoadingOverlay } from '@/ui/dialogs/LoadingOverlay';
import { closeModal, showModal } from '@/ui/dialogs/modal';
import { orderSummaryHolder } from '@/ui/dialogs/orderSummary';
import { PasscodeSheet } from '@/ui/dialogs/PasscodeSheet';
import { showPicker } from '@/ui/dialogs/picker';
import { showPopover } from '@/ui/dialogs/popover';
import { showChoices } from '@/ui/dialogs/sheet';
import { SplashAlert } from '@/ui/dialogs/splashAlert';
import { showToast } from '@/ui/dialogs/toast';
import { FreePlayConfirm } from '@/ui/dialogs/trialConfirm';
import { WebPage } from '@/ui/outside/WebPage';
import { PopupImage, PopupText } from '@/ui/popups/popupParts';
import { PageHeader } from '@/ui/screen/PageHeader';
import { Txt } from '@/ui/text/Txt';

/**
 * 25 characters forty times over, 1000 in all, to see how a dialog copes with more text than fits.
 * The long toast takes the first 120.
 */
const long = '投注单中的注单将被清空，已经选好的号码也不会保留。'.repeat(40);
/**
 * The keys are made from the places in this list, so the picker's defaultValue of 3 means 建设银行.
 */
const banks = [
  '工商银行',
  '农业银行',
  '中国银行',
  '建设银行',
  '交通银行',
  '招商银行',
  '江南农村商业银行',
  '邮政储蓄银行',
];
const picture = `${location.origin}/picture.svg`;
/**
 * The onclick, the onerror and the script would each write 'ran' into the title or the body.
 * Whether markup from an announcement gets executed can thus be seen at a glance. The picture's
 * address leads nowhere, so that onerror would have cause to fire.
 */
const html = `<p>尊敬的会员：</p><p onclick="document.title='ran'">为了给您提供更好的服务，平台将于本周四进行例行维护。</p>
<img src="x" onerror="parent.document.title='ran'"><script>document.body.innerHTML = 'ran'</script>
<p><a href="https://help.example/rules">查看活动规则</a></p>`;
/**
 * Closes by slot, so the name has to be the same as the one `popup` opens with.
 */
const closePopup = () => closeDialog('popup');
/**
 * Renders Content as a component instead of calling it, so what is passed in may use hooks.
 */
const popup = (Content: () => React.ReactNode) =>
  openDialog<void>({ slot: 'popup', dim: 0.6, otherwise: undefined, render: () => <Content /> });

/** Each answers what it was answered with. */
const openers: Record<string, () => unknown> = {
  toast: () => showToast('下注成功'),
  'long toast': () => showToast(long.slice(0, 120), { position: 100 }),
  alert: () => showAlert({ title: '请先设置资金密码', buttons: [{ text: '取消' }, { text: '确定' }] }),
  'default alert': () => showAlert({ title: '温馨提示', message: '该游戏地址有误，请选择其他游戏！' }),
  confirm: () => showConfirm({ title: '是否放弃所选号码？', message: '投注单中的 3 个注单将被清空' }),
  'long confirm': () => showConfirm({ title: '是否放弃所选号码？', message: long, text4ok: '放弃并离开这个页面' }),
  trial: () =>
    FreePlayConfirm({ title: '免费试玩', message: '试玩账号只供玩家熟悉游戏。不允许充值和提款，有效时间为72小时。' }),
  guest: () => CanNotWithDraw('提现'),
  // All three ways out close the modal, since the layout is handed plain callbacks and showModal
  // is what put it up.
  layout: () =>
    showModal(() => (
      <TwoBtnAlert
        title="提示"
        content="您还未登录，登录后即可进入游戏"
        leftBtnText="注册"
        rightBtnText="登录"
        leftButtnPress={closeModal}
        rightButtonPress={closeModal}
        closeButtnPress={closeModal}
      />
    )),
  // Names with addresses, numbers as number or text, and a single plain string are mixed here to
  // cover the shapes a contact can have. The entry after it passes one address, an empty text and
  // null.
  contact: () =>
    showContactService({
      service: { 在线客服: 'https://a.example', 备用线路的客服名字很长很长: 'nothing:' },
      qqNumber: { QQ客服一: 100200300, QQ客服二: '400500600' },
      wechatNumber: 'service_88',
    }),
  'one contact': () => showContactService({ service: 'https://a.example', qqNumber: '', wechatNumber: null }),
  // Keys are the places in the list, so the value 0 marks the first option, 全部, as chosen.
  choices: () =>
    showChoices({
      title: '选择交易类型',
      options: ['全部', '扫码支付', '银行卡转账', '手机支付', 'USDT', '好友代付'].map((title, key) => ({ key, title })),
      value: 0,
    }),
  actions: () => showActionSheet({ title: '选择银行', actions: banks }),
  picker: () => showPicker({ title: '转出', list: banks.map((title, key) => ({ key, title })), defaultValue: 3 }),
  day: () => showDatePicker({ title: '开始时间' }),
  time: () => showDatePicker({ title: '存款日期', format: 'YYYY-MM-DD HH:mm:ss' }),
  range: () => DateRangeFilter({ range: { type: null }, limit: 20 }),
  passcode: () =>
    PasscodeSheet({
      amount: 35.5,
      onService: () => showToast('客服'),
      // Stands in for a server that takes 1.5 seconds. setTimeout hands its third argument to
      // `done`, so a code of four digits resolves to 'stay' and one of six to false.
      submit: (code) => new Promise((done) => setTimeout(done, 1500, code.length < 6 && 'stay')),
    }),
  menu: () =>
    showPopover({
      actions: [
        { icon: 'trending-up', text: '走势图' },
        { icon: 'trophy', text: '近期开奖' },
        { icon: 'receipt-text', text: '购彩记录' },
        { icon: 'info', text: '玩法说明' },
      ],
    }),
  summary: () =>
    orderSummaryHolder.showModal({
      title: '已结总计',
      total: 12,
      betAmount: 1200,
      betValidAmount: 1100,
      displayAmount: '86.50',
      status: 2,
    }),
  'confirm modal': () =>
    confirmModalHolder.showModal({
      confirmContent: <Txt center>汇率变动，请确认最新汇率</Txt>,
      contentOutter: true,
      leftButtonText: '刷新',
      rightButtonText: '',
      onLeftButtonPress: confirmModalHolder.hideModal,
      onBackdropPress: confirmModalHolder.hideModal,
    }),
  announcement: () => SplashAlert({ name: '维护公告', message: html }),
  'long announcement': () => SplashAlert({ name: '维护公告', message: html + long }),
  'picture announcement': () => SplashAlert({ format: 'image', image: picture }),
  'text popup': () =>
    popup(() => (
      <PopupText title="活动公告" sourceHtml={html + long} okIKnowOnPress={closePopup} closureBtnOnPress={closePopup} />
    )),
  'picture popup': () =>
    popup(() => <PopupImage imageUrl={picture} needOkBtn okIKnowOnPress={closePopup} closureBtnOnPress={closePopup} />),
  guide: () => CouponGuideLine(() => showToast('closed')),
  // Loads the gallery's own address, hash included, so the frame shows this same page without
  // needing another site.
  page: () =>
    showModal(
      () => (
        <View style={{ width: 300, height: 380, backgroundColor: '#fff' }}>
          <WebPage address={location.href} label="page" />
        </View>
      ),
      true,
    ),
};

export default function Dialogs() {
  // Holds the latest answer as text. Openers may return a value or a promise, so the result goes
  // through Promise.resolve first; one that resolves to nothing reads as 'undefined' after its
  // name.
  const [answer, setAnswer] = useState('');
  // The overlay is a component with a flag and not a function to call, so it has a button of its
  // own outside `openers`.
  const [isLoading, setIsLoading] = useState(false);
  return (
    <DialogHost>
      <PageHeader headerTitle="充值记录" />
      <View style={{ flexDirection: 'row', flexWrap: 'wrap', gap: 10, padding: 15 }}>
        {Object.entries(openers).map(([name, open]) => (
          <SmallButton
            key={name}
            text={name}
            outline
            onPress={() => void Promise.resolve(open()).then((value) => setAnswer(`${name}: ${JSON.stringify(value)}`))}
          />
        ))}
        <SmallButton text="loading" outline onPress={() => setIsLoading(!isLoading)} />
        <Txt>{answer}</Txt>
        <LoadingOverlay isShow={isLoading} />
      </View>
    </DialogHost>
  );
}

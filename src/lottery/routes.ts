import { lazyScreen, type ScreenTable } from '@/app/navigation/screens';

declare module '@/app/navigation/routes' {
  interface Routes {
    DeepLottery: { id: number; categoryId: number };
    FlatLottery: { id: number; categoryId: number };
    /** The slip of the lottery with this id. */
    Betting: { id: number };
    /** `navigateKey` is the card of the slip that is bet. */
    BetSettings: { lotteryId: number; navigateKey: string };
    Collect: { id: number };
    CollectionHelp: undefined;
    BonusDetail: undefined;
    /** The limits of the lotteries, or those of the sports. */
    DetailSet: { sport?: boolean } | undefined;
    /** The rules of a lottery, by its category's id and name; without one the player chooses. */
    DigitalPlayRule: { lotteryInfo?: { lotteryId: number; id: number; name: string } } | undefined;
    HelpFeedBack: { title?: string } | undefined;
  }
}

export const lotteryScreens: ScreenTable = {
  DeepLottery: lazyScreen(() => import('./play/betting/DeepLotteryScreen'), 'DeepLotteryScreen'),
  FlatLottery: lazyScreen(() => import('./play/betting/FlatLotteryScreen'), 'FlatLotteryScreen'),
  Betting: lazyScreen(() => import('./play/slip/SlipScreen'), 'SlipScreen'),
  BetSettings: lazyScreen(() => import('./play/chase/ChaseScreen'), 'ChaseScreen'),
  Collect: lazyScreen(() => import('./play/saved/SavedPlaysScreen'), 'SavedPlaysScreen'),
  CollectionHelp: lazyScreen(() => import('./play/saved/CollectionHelpScreen'), 'CollectionHelpScreen'),
  BonusDetail: lazyScreen(() => import('./play/help/BonusDetailScreen'), 'BonusDetailScreen'),
  DetailSet: lazyScreen(() => import('./play/help/DetailSetScreen'), 'DetailSetScreen'),
  DigitalPlayRule: lazyScreen(() => import('./play/help/DigitalPlayRuleScreen'), 'DigitalPlayRuleScreen'),
  HelpFeedBack: lazyScreen(() => import('./play/help/HelpFeedBackScreen'), 'HelpFeedBackScreen'),
};

import { addStores } from '@/app/lib/stores';
import { bankCard } from './payout/bankCardStore';
import { digitalWallet } from './payout/digitalWalletStore';
import { ombrix } from './payout/ombrixStore';
import { recharge } from './recharge/rechargeStore';
import { withDraw } from './withdraw/withDrawStore';

export const walletStores = addStores({ recharge, withDraw, bankCard, digitalWallet, ombrix });

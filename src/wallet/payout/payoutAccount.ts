/** Somewhere that a withdrawal can be paid to, or a kind of such places. Its kind says which fields it has. */
export interface PayoutAccount {
  /** Of the binding for a card or an Alipay account; of the wallet or chain for a category and its address. */
  id?: number | string;
  name?: string;
  image?: string;
  /** A card's number or an Alipay account, masked by the server. */
  account?: string;
  /** The `WITHDRAW_TYPE` of a category. */
  type?: number;
  displayName?: string;
  /** The category that an address was bound to. */
  bankId?: number | string;
  address?: string;
  /** Of the Ombrix wallet. */
  userWalletAddress?: string;
}

/** A digital wallet or a USDT chain: one address can be bound to each. */
export interface AddressCategory extends PayoutAccount {
  id: number | string;
  type: number;
  displayName: string;
}

/** As the server lists banks, wallets and chains. */
export interface PayoutProvider {
  id: number | string;
  name: string;
  image?: string;
}

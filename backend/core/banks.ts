/** Bank names by the bank's code in an IBAN. */
export const ibanBanks = { '017': 'ملی ایران', '012': 'ملت', '018': 'تجارت', '056': 'سامان', '057': 'پاسارگاد' }

/** Bank names by the first digits of a card. */
export const cardBanks = { 603799: 'ملی ایران', 610433: 'ملت', 627353: 'تجارت', 621986: 'سامان', 502229: 'پاسارگاد' }

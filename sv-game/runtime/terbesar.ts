// Whose name a moment bears when several have given for it. Cards, scenes, titles and queues of all games go by this.

/**
 * Who gives more at once than all before him is named in their place. So no fortune stands under another's name, and a name
 * that many join changes a few times at most. Both values in what the game counts by: coins, metres or pieces of one price.
 */
export const lebihDariSemua = (baru: number, sebelum: number): boolean => baru > sebelum;

/** Lets a gift wait for its moment: in front when it outdoes all who wait, else behind them. */
export function antrekanGift<T>(antre: T[], baru: T, nilai: (satu: T) => number) {
  const menunggu = antre.reduce((jumlah, satu) => jumlah + nilai(satu), 0);
  if (lebihDariSemua(nilai(baru), menunggu)) antre.unshift(baru);
  else antre.push(baru);
}

// Whose name a moment bears when several have given for it. Cards, scenes, titles and queues of all games go by this.

/**
 * Who gives more at once than all before him is named in their place, and comes next. Both values in what the game counts by:
 * coins, metres or pieces of one price.
 */
export const lebihDariSemua = (baru: number, sebelum: number): boolean => baru > sebelum;

/** Who has waited for so many seconds keeps his place, or a fan who goes on giving more would hold him up for good. */
export const sudahLama = (detik: number): boolean => detik > 15;

/**
 * Lets a gift wait for its moment: in front when it is worth more than twice as much as any that waits, but for who has waited
 * long; else behind them, however many they are. `tunggu`: for how many seconds one has waited.
 */
export function antrekanGift<T>(antre: T[], baru: T, nilai: (satu: T) => number, tunggu: (satu: T) => number) {
  const terbesar = antre.reduce((besar, satu) => Math.max(besar, nilai(satu)), 0);
  if (nilai(baru) <= 2 * terbesar) antre.push(baru);
  else antre.splice(antre.findLastIndex((satu) => sudahLama(tunggu(satu))) + 1, 0, baru);
}

/** A card or scene that gifts keep joining: whom it names, and what each of its givers has given for it. */
export interface Patungan {
  nama: string;
  per: Map<string, number>;
}

/**
 * Adds a gift. Who has given more than twice as much as the one who is named takes his place: so nobody's fortune stands under
 * another's name, also when it comes piece by piece, and the name changes a few times at most. True when it has changed.
 */
export function ikutPatungan(ke: Patungan, nama: string, nilai: number): boolean {
  if (!nama) return false;
  const jumlah = (ke.per.get(nama) ?? 0) + nilai;
  ke.per.set(nama, jumlah);
  if (nama === ke.nama || jumlah <= 2 * (ke.per.get(ke.nama) ?? 0)) return false;
  ke.nama = nama;
  return true;
}

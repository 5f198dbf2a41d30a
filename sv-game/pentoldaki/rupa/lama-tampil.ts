// How long the HUD shows things, in seconds.

/** The splash cards of paid gifts. */
export const KARTU_GIFT_PENTOLDAKI = {
  /** By tier; the widths are HUD units. */
  lama: [3.2, 3.6, 4.2, 5, 6],
  lebar: [37, 39, 41, 43, 43],
  /** Share of its time for which a card stays after a further gift of its kind. */
  perpanjang: 0.75,
  /** Cards in a team's column. */
  maks: 3,
  maksSempit: 2,
  /** A card that was updated this lately does not make room for a new one. */
  segar: 1.2,
  /** A big gift's own card stays at least this long, however many others wait for its place. */
  terbaca: 2.4,
  /** Big gifts of a team that wait for cards of their own; of more at once, the others share their kind's card. */
  menunggu: 20,
} as const;

/** The small action cards. One counts up for at most `jendela`. */
export const KARTU_AKSI_PENTOLDAKI = {
  jendela: 10,
  lama: 3.2,
  maks: 3,
  maksTegak: 2,
  maksSempit: 2,
  segar: 1.2,
} as const;

/** `besar` is for any other big text. */
export const LAMA_SPANDUK_PENTOLDAKI = { ayo: 1.6, adu: 1.8, ambang: 2.6, raja: 2.4, akhir: 3.3, besar: 2.2 } as const;

/** Half of the comments on show are each team's. */
export const KOMENTAR_PENTOLDAKI = { lama: 4, maksTampil: 4 } as const;

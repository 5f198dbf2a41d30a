/*
 * Supplies what sets the classic game apart, and hands it with the classic core to the shared
 * assembly. A gift enters through masukkan, which packs its kind, worth and free mark into one bus
 * key; bacaKunci later unpacks kind and coins from that key. The layers and warm-up tasks are
 * passed along as functions for the assembly to call.
 */
import { evGratis } from '../../shared/tangga/aksi-masuk';
import { KOIN_MAKS_M } from '../../shared/tangga/dorong';
import { CACHE_BALOK, gambarDunia, panaskanBalok } from '../dunia';
import { gambarProyektil } from '../efek';
import { opsiInti, rakitGame } from '../game/rakit';
import type { BedaGame, GameTangga, LapisVersi, OpsiGame } from '../game/tipe';
import { gambarHost } from '../host/gambar';
import { gambarPuncak } from '../host/puncak/gambar';
import { gambarBarAdu } from '../hud/kanvas/adu';
import { buatIntiTangga } from '../inti/klasik';
import { kartuGift, LAJUR_GIFT } from '../seni/ikon';
import type { Ctx } from '../seni/kanvas';
import { gambarSplash } from '../splash';
import { TABEL_GIFT } from '../tabel-gift';

/**
 * "kind@coins", and "@gratis" after a free push. The bus adds up what has one key, and so must neither mix gifts of
 * different worth nor count a viewer's gifts as free because he followed in the same moment.
 */
function kunciGiftLama(kind: string, koin: number, gratis: boolean): string {
  // For example, 5 coins give "kind@5", or "kind@5@gratis" when free; 0.4 rounds to 0 and leaves
  // the bare kind.
  const bulat = Math.min(KOIN_MAKS_M, Math.round(koin));
  return `${bulat > 0 ? `${kind}@${bulat}` : kind}${gratis ? '@gratis' : ''}`;
}

/**
 * The inverse for kind and coins; the free mark is dropped. In "kind@gratis" the second part is
 * not a number, so the NaN fails the comparison and no coins are returned. A kind must not contain
 * "@" itself.
 */
function bacaKunciGiftLama(kunci: string): { kind: string; koin?: number } {
  const [kind, teks] = kunci.split('@');
  const koin = Math.round(Number(teks));
  return koin > 0 ? { kind, koin: Math.min(koin, KOIN_MAKS_M) } : { kind };
}

const LAPIS: LapisVersi = {
  dunia: (ctx, t) => gambarDunia(ctx, t, gambarPuncak),
  splash: gambarSplash,
  host: gambarHost,
  proyektil: gambarProyektil,
  adu: gambarBarAdu,
};

const LEBAR_KARTU = 160;

/**
 * Returns the tasks without running them: kartu gives back a closure, so a card is fetched and
 * drawn only when its task is called.
 */
function tugasPemanasan(ctx: Ctx) {
  const kartu = (lajur: string, emas: boolean) => () => {
    const gambar = kartuGift(lajur, emas);
    ctx.drawImage(gambar, 0, 0, LEBAR_KARTU, (LEBAR_KARTU * gambar.height) / gambar.width);
  };
  function semuaBalok() {
    // Side by side: on one spot their faint pictures would add up to a visible one.
    for (const [i, balok] of [...CACHE_BALOK.values()].entries()) {
      // Eight to a row, 90 apart and 80 wide, which leaves gaps of 10; the ninth, i = 8, starts
      // the second row at (0, 90).
      ctx.drawImage(balok, (i % 8) * 90, 90 * Math.floor(i / 8), 80, 80);
    }
  }
  // The order matters: semuaBalok reads the cache when it runs, so it has to follow panaskanBalok.
  return [
    panaskanBalok,
    semuaBalok,
    ...LAJUR_GIFT.map((lajur) => kartu(lajur, false)),
    ...LAJUR_GIFT.filter((lajur) => TABEL_GIFT[lajur].tier >= 2).map((lajur) => kartu(lajur, true)),
  ];
}

const bedaLama = ({ antarmuka }: OpsiGame): BedaGame => ({
  masukkan(bus, { kind = '', n, by, ev = '', av, koin = 0 }) {
    const lajur = TABEL_GIFT[kind];
    // An unknown kind is refused before it reaches the bus.
    if (!lajur) return false;
    // Likes are keyed with 0 coins, so a stray coin value cannot split them over several keys.
    bus.ingest(kunciGiftLama(kind, lajur.like ? 0 : koin, evGratis(ev)), n, by, ev, av);
    return true;
  },
  bacaKunci: ({ kind }) => bacaKunciGiftLama(kind),
  terimaTim(_pesan, baru, pertama) {
    if (baru && !pertama) antarmuka?.gabung(baru.nama ?? '', baru.tim);
  },
  lapis: LAPIS,
  pemanasan: {
    tugas: tugasPemanasan,
    huruf: '+0123456789−×▲▼ ADUKTSERIMNGPHB!',
    ukuran: [18, 19, 20, 22, 24, 28, 32, 34, 40, 42, 50, 54, 60, 72, 96, 104, 130, 200],
  },
});

export const buatGameLama = (opsi: OpsiGame): GameTangga =>
  rakitGame(buatIntiTangga(opsiInti(opsi)), bedaLama(opsi), opsi);

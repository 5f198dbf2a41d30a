/*
 * Ties the core's gift events to what the stage shows. A release puts a prop in flight, a hit
 * attaches the stream and sets off sound and bursts, and the end of a stream detaches it and gives
 * a parting effect. The attach and detach calls return whether the entry or parting effect is due.
 * The toss is only started here, by a record in `keadaan.vis` that the style step then plays out.
 */
import type { KindLomba } from '../../../shared/lomba';
import {
  bunyiKenaLomba,
  cincinLomba,
  faktorPartikelLomba,
  guncangKameraLomba,
  kilatLayarLomba,
  lepaskanArusLomba,
  pulihkanTempelLomba,
  tanpaJatahPartikelLomba,
  teksMelayangLomba,
  tempelkanArusLomba,
  uapLomba,
} from '../../mesin/efek';
import type { ArusGift, GiftLomba } from '../../mesin/inti';
import { PALET_KUALIBELANGA as PALET, WARNA_TIM_KUALIBELANGA } from '../palet';
import type { PentasKualibelanga } from '../pentas';
import { jangkarPelariLomba } from './pelari';
import { lemparGiftKualibelanga } from './proyektil';
import { bintangMajuLomba, bintangMundurLomba, buluSoangLomba, cipratMinyakLomba, remahKerupukLomba } from './semburan';
import { TAMPIL_AKSI_KUALIBELANGA } from './tampil-aksi';

// What is seen and heard when a gift is thrown, hits, and has paid out.

const LAMA_PUSING = 0.6;

/** The action makes its entry. */
function efekMulai(pentas: PentasKualibelanga, { akey, sisi, tier, dariTunda }: GiftLomba) {
  const { seru } = TAMPIL_AKSI_KUALIBELANGA[akey];
  // With `dariTunda` set the shout is left out, but the flashes, shakes and the toss below still
  // happen.
  if (seru && !dariTunda) {
    teksMelayangLomba(
      pentas,
      590,
      375,
      seru,
      sisi === 'maju' ? PALET.kualiTerang : PALET.emasTerang,
      tier >= 5 ? 68 : 54,
    );
  }
  if (akey === 'maju5') kilatLayarLomba(pentas, 0.35, '#FFE9B0', true);
  else if (akey === 'mundur4') guncangKameraLomba(pentas, 0.4);
  else if (akey === 'mundur5') {
    // `t0` is the clock for the whole toss, and `debu` starts false so that the landing can raise
    // its dust once.
    pentas.keadaan.vis.lempar = { t0: pentas.keadaan.now, debu: false };
    guncangKameraLomba(pentas, 0.7);
    kilatLayarLomba(pentas, 0.55, '#FFD0B0', true);
  }
}

function efekKena(pentas: PentasKualibelanga, { akey, sisi, tier, dariTunda }: GiftLomba) {
  const { x, y } = jangkarPelariLomba(pentas);
  const { terang } = WARNA_TIM_KUALIBELANGA[sisi];
  // Such a gift gets one ring of fixed size in its team's colour, and none of the bursts or stars.
  if (dariTunda) {
    cincinLomba(pentas, x, y - 100, terang, 20, 110, 0.35, 8);
    return;
  }
  // Can round down to 0, which is why the bursts below add 1 or 2. With a factor of 0.5,
  // `jumlah(6) + 2` is 5.
  const jumlah = (n: number) => Math.round(n * faktorPartikelLomba(pentas));
  if (akey === 'maju1') remahKerupukLomba(pentas, x - 20, y, jumlah(6) + 2);
  else if (akey === 'mundur1') cipratMinyakLomba(pentas, x + 10, y, jumlah(6) + 2);
  else if (akey === 'mundur3') buluSoangLomba(pentas, x + 70, y - 60, jumlah(5) + 1);
  else if (sisi === 'mundur') cincinLomba(pentas, x, y - 100, terang, 20, 90 + 10 * tier, 0.35, 7);
  // Stars come on top of the burst chosen above. At full factor a 'maju' gift of tier 3 asks for
  // 10 of them.
  tanpaJatahPartikelLomba(pentas, () => {
    if (sisi === 'maju' && tier >= 2) bintangMajuLomba(pentas, x - 60, y - 70, jumlah(4 + 2 * tier));
    if (sisi === 'mundur' && tier >= 3) bintangMundurLomba(pentas, x, y - 110, jumlah(10));
  });
}

function efekSelesai(pentas: PentasKualibelanga, akey: KindLomba) {
  const { vis, now } = pentas.keadaan;
  const { x, y } = jangkarPelariLomba(pentas);
  if (akey === 'maju1') remahKerupukLomba(pentas, x, y, 8);
  else if (akey === 'mundur2') uapLomba(pentas, x + 20, y - 210, 3);
  else if (akey === 'mundur4' || akey === 'mundur5') vis.pusingSampai = now + LAMA_PUSING;
}

function kena(pentas: PentasKualibelanga, gift: GiftLomba, arus: ArusGift) {
  // The entry plays only when attaching returns true; the hit sound below does not depend on it.
  if (tempelkanArusLomba(pentas.keadaan, arus, gift.nama)) efekMulai(pentas, gift);
  bunyiKenaLomba(pentas, gift, TAMPIL_AKSI_KUALIBELANGA[gift.akey].bunyi);
  if (!gift.like) efekKena(pentas, gift);
}

/** A snapshot of another version may carry a kind that this page cannot show. */
const dikenal = ({ akey }: GiftLomba) => Object.hasOwn(TAMPIL_AKSI_KUALIBELANGA, akey);

/**
 * The guard on the first two events matters because their handlers read fields from the action
 * table, and an unknown kind would throw there. `efekSelesai` only compares kinds and needs no
 * guard.
 */
export function dengarLemparanLomba(pentas: PentasKualibelanga) {
  const { inti } = pentas.konteks;
  inti.on('lepas', ({ gift }) => dikenal(gift) && lemparGiftKualibelanga(pentas, gift));
  inti.on('kena', ({ gift, arus }) => dikenal(gift) && kena(pentas, gift, arus));
  inti.on('arusSelesai', ({ arus }) => {
    for (const satu of arus) if (lepaskanArusLomba(pentas.keadaan, satu)) efekSelesai(pentas, satu.akey);
  });
  // A reset drops the streams without ending them, and their props would stay for good.
  inti.on('reset', () => {
    pulihkanTempelLomba(pentas.keadaan);
    pentas.keadaan.vis.lempar = null;
  });
}

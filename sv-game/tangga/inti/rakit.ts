/*
 * Builds the core that both versions share: one state, one path, one emitter and one board of top
 * senders, bundled in a `Ruang` that each operation receives. The returned object is a thin shell
 * whose methods pass that bundle on. The state object is never replaced, only filled anew, so
 * references to it stay good through a reset or a reload. Rule changes must also reach the path
 * through `J.setel`.
 */
import { bulatkan, jepit, saringReal } from '../../shared/bersih/saring';
import { type AturanTangga, cleanAturanTangga } from '../../shared/tangga/aturan';
import { buatJalur } from '../jalur';
import { bobotRamp } from './arus';
import { lompat } from './host';
import { keadaanAwal, nolPerSisi, tembokBaru } from './keadaan-awal';
import { hitungTertunda, langkah } from './langkah';
import { buatPapanTeratas } from './peringkat';
import { buatPemancar } from './peristiwa';
import { dariPotret, potret } from './potret';
import { rondeBaru, sisaHitung, terapkanGeser } from './ronde';
import { type BedaVersi, type Ruang, TIPIS } from './ruang';
import { akhiriSinema } from './sinema';
import { terimaGift } from './terima';
import type { IntiTangga, OpsiInti, StatusTangga, TembokTangga } from './tipe';

function ke({ S, pancar }: Ruang, tangga: number): number {
  // Zero and what is not a number become 1. A standing wall 1 cannot be skipped: -50 gives 1, but
  // once it is broken -50 holds, down to `-bawah`.
  const pos = jepit(Number(tangga) || 1, S.tembok[1].jebol ? -S.A.bawah : 1, S.A.puncak);
  Object.assign(S, { pos, hop: null, hx: 0, rayakan: 0, rayakanJenis: null, gesekT: -9 });
  // Stopped here, or the next `langkahRonde` off the summit would announce `batal` for a countdown
  // that nobody pushed away.
  S.hitung.aktif = false;
  pancar('ke', pos);
  return pos;
}

/** An untouched wall is as strong as the new rule says; a damaged one is not repaired. */
function sesuaikanTembok(tembok: TembokTangga, lama: number, baru: number) {
  if (tembok.jebol || lama === baru) return;
  // With the rule going from 100 to 150, a wall at 100 gets 150 and one at 60 stays at 60. Going
  // from 100 to 50, both end at 50.
  tembok.hp = tembok.hp >= lama - TIPIS ? baru : Math.min(tembok.hp, baru);
  tembok.hpVis = tembok.hp;
}

function atur({ S, J }: Ruang, ubah: object): AturanTangga {
  const A = cleanAturanTangga({ ...S.A, ...ubah });
  // Both walls are compared with the old strength, so this must come before `S.A` is replaced.
  sesuaikanTembok(S.tembok[1], S.A.hpTembok, A.hpTembok);
  sesuaikanTembok(S.tembok[2], S.A.hpTembok, A.hpTembok);
  S.A = A;
  J.setel(A);
  S.pos = jepit(S.pos, -A.bawah, A.puncak);
  // A countdown that is running keeps its number; the new length applies from the next one.
  if (!S.hitung.aktif) S.hitung.angka = A.hitung;
  return A;
}

function status({ S, beda }: Ruang): StatusTangga {
  const { hitung, laju } = S;
  // Rounded up, so a wall with 0.4 left shows 1 and not 0. The small deduction keeps a rounding
  // error such as 40.0000001 from showing 41.
  const hp = (tembok: TembokTangga) => Math.max(0, Math.ceil(tembok.hp - 1e-6));
  const berjalan = hitung.aktif ? 'puncak' : 'main';
  return {
    fase: S.rayakan > 0 ? (S.rayakanJenis ?? 'menang') : berjalan,
    ...{ ronde: S.ronde, win: S.win, pos: Math.round(S.pos) || 0, t1: hp(S.tembok[1]), t2: hp(S.tembok[2]) },
    ...{ hitung: hitung.aktif ? hitung.angka : 0, streak: S.streak },
    ...{ naik: bulatkan(laju.naik, 1), turun: bulatkan(laju.turun, 1), adu: S.adu.on ? 1 : 0 },
    ...beda.status?.(S),
  };
}

/** The one core of both versions, in its first round. */
export function rakitInti(beda: BedaVersi, opsi: OpsiInti): { inti: IntiTangga; ruang: Ruang } {
  const awal = keadaanAwal(cleanAturanTangga(opsi.aturan), beda.versi);
  // A state object given by the caller is filled in place, so he goes on holding the live one.
  const S = opsi.S ? Object.assign(opsi.S, awal) : awal;
  const J = opsi.jalur ?? buatJalur();
  const { on, pancar } = buatPemancar();
  const ruang: Ruang = { S, J, beda, pancar, teratas: buatPapanTeratas() };
  J.setel(S.A);
  // Nobody can listen yet, so the first round's `rondeBaru` goes unheard.
  rondeBaru(ruang);

  const inti: IntiTangga = {
    S,
    J,
    on,
    terimaGift: (gift) => terimaGift(ruang, gift),
    langkah: (dt, input) => langkah(ruang, dt, input),
    lompat: () => lompat(ruang),
    terapkanGeser: (tangga, naikDominan) => terapkanGeser(ruang, tangga, naikDominan),
    rondeBaru: () => rondeBaru(ruang),
    ke: (tangga) => ke(ruang, tangga),
    resetPenuh() {
      // The current rules survive a reset. Listeners hear `rondeBaru` before `reset`.
      Object.assign(S, keadaanAwal(S.A, beda.versi));
      rondeBaru(ruang);
      pancar('reset');
    },
    atur: (ubah) => atur(ruang, ubah),
    status: () => status(ruang),
    panjat(nyala) {
      S.sim = { kanan: nyala, tL: nyala ? 0.1 : 0 };
    },
    setTembok(nomor, hp) {
      // Sends neither `gesek` nor `jebol`, and a wall 2 set to zero does not end the round here.
      S.tembok[nomor] = tembokBaru(saringReal(hp, 0, S.A.hpTembok, 0));
    },
    setWin(win) {
      S.win = Math.round(saringReal(win, Number.MIN_SAFE_INTEGER, Number.MAX_SAFE_INTEGER, 0));
    },
    potret: () => potret(ruang),
    dariPotret: (masuk) => dariPotret(ruang, masuk),
    sisaHitung: () => sisaHitung(S),
    get jeda() {
      return S.sinema?.jeda === true;
    },
    lewatiSinema: () => akhiriSinema(ruang),
    tertunda() {
      const { naik, turun } = hitungTertunda(S, nolPerSisi());
      return naik + turun;
    },
    antrean: () => Object.fromEntries(Object.entries(S.antre).flatMap(([akey, { n }]) => (n > 0 ? [[akey, n]] : []))),
    rampArus: bobotRamp,
    // Looks up `S.top` at each call, since every round brings new maps. The list is the board's
    // own array, which later gifts change in place; copy it to keep it.
    teratas: (sisi) => ruang.teratas.ambil(S.top[sisi]),
  };
  return { inti, ruang };
}

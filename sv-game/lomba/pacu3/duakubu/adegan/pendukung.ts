/*
 * Shows the best supporters of a team as pictures above their seats, with a badge for the members
 * who find no seat. The order from `urutPendukung` decides the seat, the crown and who is named.
 * The far team's names are drawn along with its pictures, while the near team's come from a call
 * of their own with its own opacity and right limit.
 */
import { jepitSatu } from '../../../../runtime/kanvas/easing';
import { jepit } from '../../../../shared/bersih/saring';
import type { Tim } from '../../../../shared/tim';
import { tulisPasDuaKubu } from '../../../dua-kubu/teks';
import { NAMA_TERKECIL, selebar } from '../../../mesin/hud/teks';
import { type Ctx, gambarPelatLomba, ukurTeksLomba } from '../../../mesin/kanvas';
import { JUMLAH_KURSI_PACU3 as KURSI, titikKursi } from '../../jalur/titik';
import { PALET_PACU3 as PALET } from '../../palet';
import type { KonteksDuaKubuPacu3 as Konteks } from '../konteks';
import { diPerahu, LAJUR_DUAKUBU_PACU3 as LAJUR, SKALA_PERAHU } from '../lajur';
import { TEKS_PIL } from '../teks';

/** The best three are named: above their pictures on the far boat, and under the near one. */
const NAMA_DI_ATAS = [60, 38, 16];
const Y_NAMA_DEKAT = [734, 756, 778];
const PIL = { px: NAMA_TERKECIL, h: 22, maksW: 120 };

const wajah = { nama: '', foto: '', cincin: '' };

function letakAvatar(D: Konteks, tim: Tim, peringkat: number) {
  // Rank 0 gets the last seat, `KURSI - 1`, and each further rank the seat before. The 74 is taken
  // off in the boat's own space, before `diPerahu` converts the point.
  const duduk = titikKursi(KURSI - 1 - peringkat, tim);
  return diPerahu(D, tim, duduk[0], duduk[1] - 74);
}

/**
 * Fades a supporter in over 0.4 s: at an age of 0.1 s the opacity is 0.25.
 */
const muncul = ({ A }: Konteks, pendukung: { t0: number }) => jepitSatu(A.umur(pendukung) / 0.4);

function gambarPilNama(ctx: Ctx, D: Konteks, tim: Tim, nama: string, x: number, y: number, kanan = 720) {
  const w = Math.min(PIL.maksW, ukurTeksLomba(nama, PIL.px, 'teks')) + 14;
  // Keeps the whole pill 2 px inside the limits. At the greatest width of 134 and `kanan` 720, the
  // middle stays between 69 and 651.
  const tengah = jepit(x, w / 2 + 2, kanan - 2 - w / 2);
  gambarPelatLomba(ctx, tengah - w / 2, y - PIL.h / 2, w, PIL.h, PIL.h / 2, 'rgba(26,14,10,.84)', 1.5, D.T.P[tim].a);
  tulisPasDuaKubu(ctx, nama, tengah, y, PIL.px, PALET.putih, selebar(PIL.maksW, TEKS_PIL));
}

/** The pictures of those who sit in a boat, and how many more the team has. */
export function gambarPendukungDuaKubuPacu3(ctx: Ctx, D: Konteks, tim: Tim) {
  const { I, S, A, T, V } = D;
  const daftar = I.urutPendukung(tim, KURSI);
  // Runs from the last rank to the first, so that the best supporter lies on top where pictures
  // overlap.
  for (let i = daftar.length - 1; i >= 0; i--) {
    const { nama, foto, koin } = daftar[i];
    const { x, y } = letakAvatar(D, tim, i);
    const r = (koin > 0 ? 15 : 12) * SKALA_PERAHU;
    const emas = i === 0 && koin > 0;
    wajah.nama = nama;
    wajah.foto = foto;
    wajah.cincin = emas ? PALET.emas : T.P[tim].b;
    ctx.globalAlpha = muncul(D, daftar[i]);
    T.avatar(ctx, x, y, r, wajah);
    if (emas) T.mahkota(ctx, x, y - r, 0.62);
    if (tim === 'mundur' && i < NAMA_DI_ATAS.length) {
      // Without a crown the pill moves 6 px closer to the picture.
      gambarPilNama(ctx, D, tim, nama, x, y - r - NAMA_DI_ATAS[i] + (emas ? 0 : 6));
    }
    ctx.globalAlpha = 1;
    for (const gabung of A.gabung) if (gabung.tim === tim && gabung.nama === nama) T.kilau(ctx, x, y, A.umur(gabung));
  }
  const lebih = D.tenang(S.anggota, tim, S.anggota[tim]) - KURSI;
  if (lebih > 0) T.pil(ctx, V.xTampil[tim] - 230, LAJUR[tim].air - 70, `+${T.fmt(lebih)}`, tim, 16);
}

/** None reaches beyond `kanan`. */
export function gambarNamaDekat(ctx: Ctx, D: Konteks, tampak: number, kanan: number) {
  if (tampak <= 0.01) return;
  const daftar = D.I.urutPendukung('maju', KURSI);
  for (let i = 0; i < Math.min(daftar.length, Y_NAMA_DEKAT.length); i++) {
    ctx.globalAlpha = muncul(D, daftar[i]) * tampak;
    gambarPilNama(ctx, D, 'maju', daftar[i].nama, letakAvatar(D, 'maju', i).x, Y_NAMA_DEKAT[i], kanan);
  }
  ctx.globalAlpha = 1;
}

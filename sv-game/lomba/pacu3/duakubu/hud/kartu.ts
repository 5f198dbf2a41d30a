/*
 * Places and draws the gift cards of both teams. A step moves the cards towards their slots and
 * moves a shared blend, `V.kS`, towards 1 while a splash runs and back to 0 after it. Drawing uses
 * that blend to fade from full cards to small chips, which leave the splash its room. Card
 * positions are kept in the context by card object, so a card keeps its place on the screen when
 * its index changes.
 */
import { DUR_KARTU_GIFT, type KartuGift } from '../../../../runtime/kanvas/dua-kubu';
import { alfaUmur } from '../../../../runtime/kanvas/dua-kubu/goresan';
import { dekati, jepitSatu } from '../../../../runtime/kanvas/easing';
import { jepit } from '../../../../shared/bersih/saring';
import { TINGKAT_SPLASH } from '../../../../shared/dua-kubu';
import { DAFTAR_TIM, type Tim } from '../../../../shared/tim';
import type { KartuDuaKubu } from '../../../dua-kubu/sutradara';
import { tulisPasDuaKubu } from '../../../dua-kubu/teks';
import { NAMA_TERKECIL, selebar } from '../../../mesin/hud/teks';
import { type Ctx, gambarPelatLomba, ukurTeksLomba } from '../../../mesin/kanvas';
import { LEBAR_PANGGUNG_LOMBA } from '../../../mesin/tetapan';
import { PALET_PACU3 as PALET, WARNA_TIM_PACU3 as WARNA } from '../../palet';
import { peranModelDuaKubuPacu3, TINGKAT_EMAS } from '../hewan';
import { type KonteksDuaKubuPacu3 as Konteks, splashKini } from '../konteks';
import { buatStikerDuaKubuPacu3 } from '../seni/stiker';
import { namaKali, potongNamaDuaKubuPacu3, TEKS_PIL } from '../teks';

const KARTU = { x: { maju: 14, mundur: 406 }, y: 800, sela: 86, stiker: 60 };
/** What the newest cards shrink to while a splash needs their place. */
const CHIP = { x: { maju: 55, mundur: 665 }, y: [800, 884], r: 24, alih: 0.25, lebarNama: 120, tepi: 4 };

/**
 * One object serves all the cards: `kartuTampilDuaKubuPacu3` refills and returns it, so its result
 * has to be used before the next call.
 */
const tampil: KartuGift = { nama: '', meter: 0, aksi: '' };
const wajah = { nama: '', foto: '', cincin: PALET.emas, tebal: 3 };

export const stikerKartuDuaKubuPacu3 = (tingkat: number, tim: Tim) =>
  buatStikerDuaKubuPacu3(peranModelDuaKubuPacu3(tingkat, tim), KARTU.stiker, WARNA[tim].utama, tingkat >= TINGKAT_EMAS);

/**
 * The newest card is last in the list and gets the top slot. With three cards, index 2 stands at
 * 800, index 1 at 886 and index 0 at 972.
 */
const ySlot = (daftar: readonly KartuDuaKubu[], i: number) => KARTU.y + (daftar.length - 1 - i) * KARTU.sela;

export function geserKartuDuaKubuPacu3(D: Konteks, dt: number) {
  const { A, V, yKartu } = D;
  // A full change takes 0.25 seconds: a step of 0.05 adds or takes 0.2, and the clamp keeps the
  // blend from 0 to 1.
  V.kS = jepitSatu(V.kS + (splashKini(D) ? dt : -dt) / CHIP.alih);
  for (const tim of DAFTAR_TIM) {
    const daftar = A.kartu[tim];
    for (let i = 0; i < daftar.length; i++) {
      const slot = ySlot(daftar, i);
      // A card without a stored place starts in its slot and does not slide in; the others ease
      // there when a newer card pushes them down.
      yKartu.set(daftar[i], dekati(yKartu.get(daftar[i]) ?? slot, slot, 14, dt));
    }
  }
}

function kartuTampilDuaKubuPacu3(D: Konteks, kartu: KartuDuaKubu): KartuGift {
  const { tingkat, aksi } = kartu;
  // Only a paid gift of a splash tier with a hold time above 0 is marked as a hold. Tiers count
  // from 1 and the table from 0, hence the minus one.
  const menahan = !kartu.gratis && tingkat >= TINGKAT_SPLASH && D.S.T.tahan[tingkat - 1] > 0;
  tampil.nama = potongNamaDuaKubuPacu3(kartu.nama, 16);
  tampil.foto = kartu.foto;
  tampil.aksi = menahan ? `${aksi} · TAHAN` : aksi;
  tampil.n = D.tenang(kartu, 'n', kartu.n);
  tampil.lain = D.tenang(kartu, 'lain', kartu.lain);
  tampil.meter = D.tenang(kartu, 'meter', kartu.meter);
  tampil.pop = kartu.pop;
  tampil.stiker = stikerKartuDuaKubuPacu3(tingkat, kartu.tim);
  return tampil;
}

function gambarChip(ctx: Ctx, D: Konteks, kartu: KartuDuaKubu, y: number) {
  const { tim } = kartu;
  const x = CHIP.x[tim];
  const r = CHIP.r * (1 + 0.12 * kartu.pop);
  ctx.globalAlpha = D.V.kS * jepitSatu(alfaUmur(D.A.umur(kartu), DUR_KARTU_GIFT, 0.2));
  wajah.nama = kartu.nama;
  wajah.foto = kartu.foto;
  D.T.avatar(ctx, x, y, r, wajah);
  const stiker = stikerKartuDuaKubuPacu3(kartu.tingkat, tim);
  if (stiker) {
    // The smaller ratio fits the sticker into 34 by 30 without stretching it: one of 60 by 60 gets
    // 0.5 and is drawn 30 by 30.
    const skala = Math.min(34 / stiker.w, 30 / stiker.h);
    ctx.drawImage(
      stiker.c,
      tim === 'maju' ? x + 14 : x - 14 - stiker.w * skala,
      y + 4,
      stiker.w * skala,
      stiker.h * skala,
    );
  }
  const teks = namaKali(kartu.nama, D.tenang(kartu, 'n', kartu.n));
  const w = Math.min(CHIP.lebarNama, ukurTeksLomba(teks, NAMA_TERKECIL, 'teks')) + 14;
  // Keeps the name plate on the stage even when it is wider than the avatar's place allows. At the
  // left, x is 55, but a plate of the full 134 needs its centre at 4 + 67, so it moves to 71.
  const tengah = jepit(x, CHIP.tepi + w / 2, LEBAR_PANGGUNG_LOMBA - CHIP.tepi - w / 2);
  gambarPelatLomba(ctx, tengah - w / 2, y + r + 2, w, 22, 10, WARNA[tim].gelap, 2, WARNA[tim].terang);
  tulisPasDuaKubu(ctx, teks, tengah, y + r + 13, NAMA_TERKECIL, PALET.putih, selebar(CHIP.lebarNama, TEKS_PIL));
}

export function gambarKartuDuaKubuPacu3(ctx: Ctx, D: Konteks) {
  const { A, T, V } = D;
  if (A.bekuKartu) return;
  for (const tim of DAFTAR_TIM) {
    const daftar = A.kartu[tim];
    // This is set again for each team because the chips of the team before it leave their own
    // alpha behind.
    ctx.globalAlpha = 1 - V.kS;
    // Going from the last index down paints older cards over newer ones where they meet during a
    // slide. At a blend of 1 the cards would be invisible and are skipped.
    for (let i = daftar.length - 1; i >= 0 && V.kS < 1; i--) {
      const kartu = daftar[i];
      T.kartuGift(
        ctx,
        KARTU.x[tim],
        D.yKartu.get(kartu) ?? ySlot(daftar, i),
        tim,
        kartuTampilDuaKubuPacu3(D, kartu),
        A.umur(kartu),
      );
    }
    // Only the two newest cards become chips, with the newest at 800; an older third one just
    // fades out.
    for (let slot = 0; slot < Math.min(daftar.length, CHIP.y.length) && V.kS > 0; slot++) {
      gambarChip(ctx, D, daftar[daftar.length - 1 - slot], CHIP.y[slot]);
    }
  }
  ctx.globalAlpha = 1;
}

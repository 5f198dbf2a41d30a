import { campur, halusSatu, jepitSatu } from '../../../runtime/kanvas/easing';
import { DAFTAR_SISI, type PerSisi, type Sisi } from '../../../shared/tangga/sisi';
import type { TitikGambar } from '../../jalur';
import { buatPenggerak } from './gerak';
import { type Kursi, pilihKursiBatu } from './kursi';
import { buatPencariSlot, posisiPenontonSah } from './tempat';
import type { GelembungTim, HasilRegu, MasukanRegu, PenontonTampil, ReguPenonton } from './tipe';

/** Steps a second above which the spectators leave their stones and cheer, and the seconds that they take for it. */
const [LAJU_SORAK, LAMA_BERKUMPUL] = [6, 0.4];
/** In a strong duel the rate swings to and fro through zero: they sit down once it has been this low for so many seconds. */
const [LAJU_TENANG, LAMA_TENANG] = [3, 0.5];
/** Below this level of the formation they may change seats. */
const F_DUDUK = 0.05;
const [JARAK_SLOT_X, JARAK_SLOT_Y, JARAK_GELEMBUNG] = [58, 90, 44];

function salin(ke: TitikGambar, { x, y }: Readonly<TitikGambar>) {
  ke.x = x;
  ke.y = y;
}

const berdesakan = (dx: number, dy: number) => Math.abs(dx) < JARAK_SLOT_X && Math.abs(dy) < JARAK_SLOT_Y;

function dekatSalahSatu(titik: readonly number[], x: number, y: number): boolean {
  for (let i = 0; i < titik.length; i += 2) if (berdesakan(titik[i] - x, titik[i + 1] - y)) return true;
  return false;
}

/** Finds each shown supporter a place in every frame: a stone, a cloud beside the host, or the formation. */
export function buatRegu(): ReguPenonton {
  const hasil: HasilRegu = { penonton: [], plus: [], F: 0 };
  const kolam: PenontonTampil[] = [];
  const kursi: PerSisi<Kursi> = { naik: new Map(), turun: new Map() };
  const gelembung: PerSisi<GelembungTim> = {
    naik: { tim: 'naik', n: 0, x: 0, y: 0 },
    turun: { tim: 'turun', n: 0, x: 0, y: 0 },
  };
  const penggerak = buatPenggerak<string | GelembungTim>();
  /** The slots that the team being placed has taken, as x, y, x, y. */
  const slotTim: number[] = [];
  /** Both teams' seats in the same form, so that no cloud covers a stone whose spectator is placed later. */
  const titikKursi: number[] = [];
  const tempat = { x: 0, y: 0 };
  const slot = { x: 0, y: 0 };
  let bersorak = false;
  let tenang = 0;

  const cariSlot = buatPencariSlot((x, y) => {
    if (dekatSalahSatu(slotTim, x, y) || dekatSalahSatu(titikKursi, x, y)) return false;
    for (const lain of hasil.penonton) if (berdesakan(lain.x - x, lain.y - y)) return false;
    return true;
  });

  const cariSela = buatPencariSlot((x, y) => {
    for (const lain of hasil.penonton) if (Math.hypot(lain.x - x, lain.y - y) < JARAK_GELEMBUNG) return false;
    return true;
  });

  /** His place while nobody cheers, in `tempat`. */
  function cariPijakan(adegan: MasukanRegu, tim: Sisi, i: number, n: number | null): 'batu' | 'awan' | null {
    const batu = n === null ? null : adegan.titikBatu(n);
    if (batu && (hasil.F >= F_DUDUK || posisiPenontonSah(adegan, batu.x, batu.y))) {
      salin(tempat, batu);
      return 'batu';
    }
    return cariSlot.sekitarHost(adegan, tim, i, tempat) || cariSlot.formasi(adegan, tim, i, tempat) ? 'awan' : null;
  }

  /** Moves `tempat` towards his slot in the formation. False when he has nowhere to be. */
  function keFormasi(adegan: MasukanRegu, tim: Sisi, i: number, berpijak: boolean): boolean {
    const kumpul = halusSatu(hasil.F);
    if (kumpul <= 0.001) return berpijak;
    if (!cariSlot.bersorak(adegan, tim, i, slot)) return berpijak && hasil.F <= 0.5;
    slotTim.push(slot.x, slot.y);
    const x = campur(tempat.x, slot.x, kumpul);
    const y = campur(tempat.y, slot.y, kumpul);
    if (berpijak && posisiPenontonSah(adegan, x, y)) {
      tempat.x = x;
      tempat.y = y;
    } else if (!berpijak || kumpul > 0.5 || !posisiPenontonSah(adegan, tempat.x, tempat.y)) {
      // After a fast ride his old stone lies far off the screen: he waits on his cloud for a new one.
      salin(tempat, slot);
    }
    return true;
  }

  function tempatkan(adegan: MasukanRegu, tim: Sisi, i: number): PenontonTampil | null {
    const o = adegan.tim[tim].tampil[i];
    const n = kursi[tim].get(o.nama) ?? null;
    const pijakan = cariPijakan(adegan, tim, i, n);
    if (!keFormasi(adegan, tim, i, pijakan !== null)) return null;
    const formasi = hasil.F > 0.5;
    const awan = formasi || pijakan !== 'batu' || (tempat.x === slot.x && tempat.y === slot.y);
    kolam[hasil.penonton.length] ??= { nama: o.nama, tim, i, x: 0, y: 0, awan, formasi, n, o };
    const penonton = kolam[hasil.penonton.length];
    penonton.nama = o.nama;
    penonton.tim = tim;
    penonton.i = i;
    penonton.awan = awan;
    penonton.formasi = formasi;
    penonton.n = n;
    penonton.o = o;
    salin(penonton, tempat);
    hasil.penonton.push(penonton);
    return penonton;
  }

  function tempatkanTim(adegan: MasukanRegu, tim: Sisi) {
    const { tampil, lebih } = adegan.tim[tim];
    const sisa = gelembung[tim];
    let terakhir: PenontonTampil | null = null;
    slotTim.length = 0;
    sisa.n = lebih;
    for (let i = 0; i < tampil.length; i++) {
      const penonton = tempatkan(adegan, tim, i);
      if (penonton) terakhir = penonton;
      else sisa.n++;
    }
    if (sisa.n > 0 && cariSela.gelembung(adegan, tim, terakhir, sisa)) hasil.plus.push(sisa);
  }

  function dudukkan(adegan: MasukanRegu, tim: Sisi) {
    pilihKursiBatu(adegan, tim, kursi[tim]);
    for (const n of kursi[tim].values()) {
      const batu = adegan.titikBatu(n);
      if (batu) titikKursi.push(batu.x, batu.y);
    }
  }

  function update(adegan: MasukanRegu): HasilRegu {
    tenang = adegan.laju > LAJU_TENANG ? 0 : tenang + adegan.dt;
    bersorak = adegan.laju > LAJU_SORAK || (bersorak && tenang < LAMA_TENANG);
    hasil.F = jepitSatu(hasil.F + ((bersorak ? 1 : -1) * adegan.dt) / LAMA_BERKUMPUL);
    if (hasil.F === 0) cariSlot.bubar();
    hasil.penonton.length = hasil.plus.length = titikKursi.length = 0;
    for (const tim of DAFTAR_SISI) {
      if (adegan.kendaraan[tim]) kursi[tim].clear();
      else if (hasil.F < F_DUDUK) dudukkan(adegan, tim);
    }
    for (const tim of DAFTAR_SISI) if (!adegan.kendaraan[tim]) tempatkanTim(adegan, tim);
    // Only now, so that nobody's place depends on where another is in mid-hop.
    penggerak.lewatkan(adegan.dt);
    for (const penonton of hasil.penonton) penggerak.ikuti(penonton.nama, penonton);
    for (const sisa of hasil.plus) penggerak.ikuti(sisa, sisa);
    return hasil;
  }

  function reset() {
    penggerak.reset();
    cariSlot.bubar();
    for (const tim of DAFTAR_SISI) kursi[tim].clear();
    bersorak = false;
    hasil.F = 0;
  }

  return { update, reset };
}

/*
 * Keeps two records for the drawing: which hold to show on each boat, and who gave what. Events
 * write into them as they arrive, while `langkah` picks the dearest hold still running and clears
 * out animals that have finished leaving. End times lie on the race clock `S.jam`, but animation
 * ages start from `S.now`, so the two must not be mixed. `langkah` handles both teams before it
 * stores `jamLalu`, because the difference between the clocks is the time just spent standing.
 */
import { DAFTAR_TIM, perTim, type Tim, timLawan } from '../../../../shared/tim';
import type { PeristiwaGift } from '../../../dua-kubu/inti';
import { cabutJika } from '../../../mesin/cabut';
import { hewanTingkatDuaKubuPacu3, type KunciHewan } from '../hewan';
import type { KonteksDuaKubuPacu3 as Konteks } from '../konteks';

// Which animal holds each boat, and who sent what. The core only knows the last hold; the dearest is shown.

export interface TahanTampil {
  tingkat: number;
  nama: string;
  penahan: Tim;
  t0: number;
}

type Sebab = 'lepas' | 'habis' | 'ganti';

interface TahanKeluar extends TahanTampil {
  tim: Tim;
  sebab: Sebab;
  dur: number;
}

interface CatatanSisi {
  /** `sampai` is on the race clock. */
  diterima: { tingkat: number; nama: string; sampai: number }[];
  tampil: TahanTampil | null;
  /** Seconds that a further hold has just added. */
  tambah: { n: number; t0: number } | null;
  sampai: number;
  /** Seconds for which the boat has stood. */
  lama: number;
}

interface Pemberi {
  n: number;
  foto: string;
  t: number;
}

export const LAMA_TAMBAH = 1.4;
const MAKS = { diterima: 32, keluar: 6, pemberi: 24 };
const LAMA_KELUAR: Record<Sebab, number> = { lepas: 0.8, ganti: 0.8, habis: 1.2 };
/** A giver's gifts of one tier count together while no more seconds lie between them. */
const JEDA_PEMBERI = 2;
const BUNYI_LEPAS: Partial<Record<KunciHewan, readonly [string, number]>> = {
  berang: ['lpBlup', 0.8],
  tapir: ['lpTapir', 0.6],
  buaya: ['lpBlup', 0.8],
};

/**
 * Builds a new object on each call, so the teams do not share one `diterima` array.
 */
const sisiBaru = (): CatatanSisi => ({ diterima: [], tampil: null, tambah: null, sampai: 0, lama: 0 });
const sudahPergi = ({ t0, dur }: TahanKeluar, now: number) => now - t0 > dur;

export type CatatanTahan = ReturnType<typeof buatCatatanTahan>;

export function buatCatatanTahan(D: Konteks) {
  const { I, S, A } = D;
  const sisi = perTim(sisiBaru);
  // Handed out by reference, so it is emptied and trimmed in place, not replaced.
  const keluar: TahanKeluar[] = [];
  let jamLalu = 0;

  function pergi(tim: Tim, sebab: Sebab) {
    const { tampil } = sisi[tim];
    // A hold that gives way to another is not over: the boat stands on.
    if (sebab !== 'ganti') sisi[tim] = sisiBaru();
    // With nothing shown, no leaving animal is recorded, so a second end event for the same hold
    // adds nothing.
    if (!tampil) return;
    if (keluar.push({ ...tampil, tim, sebab, t0: S.now, dur: LAMA_KELUAR[sebab] }) > MAKS.keluar) keluar.shift();
    if (sebab !== 'lepas') return;
    const [kunci, kuat] = BUNYI_LEPAS[hewanTingkatDuaKubuPacu3(tampil.tingkat).kunci] ?? ['lpPop', 0.7];
    D.bunyi(kunci, { kuat });
  }

  // Picks the highest tier that has not run out; on a tie the earlier one stays. With tier 9 until
  // 10 and tier 7 until 12, it gives 9 at time 9 and 7 at time 11.
  function tertinggi(tim: Tim) {
    let terpilih: CatatanSisi['diterima'][number] | null = null;
    for (const satu of sisi[tim].diterima) {
      if (satu.sampai > S.jam && satu.tingkat > (terpilih?.tingkat ?? 0)) terpilih = satu;
    }
    return terpilih ?? S.kena[tim];
  }

  function langkahSisi(tim: Tim, dt: number) {
    const satu = sisi[tim];
    if (!I.ditahan(tim)) return satu.tampil && pergi(tim, 'habis');
    // Capped by `dt` and by zero, so a jump of the race clock in either direction cannot distort
    // the standing time.
    satu.lama += Math.max(0, Math.min(dt, S.jam - jamLalu));
    satu.sampai = S.jam + I.sisaTahan(tim);
    if (A.umur(satu.tambah) > LAMA_TAMBAH) satu.tambah = null;
    const kini = tertinggi(tim);
    if (!kini || kini.tingkat === satu.tampil?.tingkat) return;
    // Must come before the new `tampil` is set, since it copies the old one. With 'ganti' it
    // leaves `satu` in place, so the next line still writes to the live record.
    pergi(tim, 'ganti');
    satu.tampil = { tingkat: kini.tingkat, nama: kini.nama, penahan: timLawan(tim), t0: S.now };
  }

  function kosongkan() {
    for (const tim of DAFTAR_TIM) sisi[tim] = sisiBaru();
    keluar.length = 0;
  }

  I.on('tahan', ({ kena, nama, tingkat, dtk, sisa }) => {
    const satu = sisi[kena];
    // Seconds gained, to a tenth: 3.2 left and a new `sisa` of 5 give 1.8. It needs the old
    // `sampai`, which the next line overwrites.
    const lebih = Math.round(10 * (sisa - Math.max(0, satu.sampai - S.jam))) / 10;
    satu.sampai = S.jam + sisa;
    if (satu.diterima.push({ tingkat, nama, sampai: S.jam + dtk }) > MAKS.diterima) satu.diterima.shift();
    if (satu.tampil && tingkat <= satu.tampil.tingkat && lebih >= 0.1) satu.tambah = { n: lebih, t0: S.now };
  });
  I.on('lepas', ({ tim }) => pergi(tim, 'lepas'));
  I.on('tahanHabis', ({ tim }) => pergi(tim, 'habis'));
  I.on('siap', kosongkan);
  I.on('reset', kosongkan);
  I.on('rondeBaru', ({ lanjut }) => {
    if (!lanjut) return;
    // Moves every end time to a clock that restarts at 0: with `jamLalu` at 90, an end at 95
    // becomes 5.
    for (const tim of DAFTAR_TIM) for (const satu of [sisi[tim], ...sisi[tim].diterima]) satu.sampai -= jamLalu;
    jamLalu = 0;
  });

  return {
    sisi,
    keluar,
    langkah(dt: number) {
      for (const tim of DAFTAR_TIM) langkahSisi(tim, dt);
      jamLalu = S.jam;
      cabutJika(keluar, sudahPergi, S.now);
    },
  };
}

/** Remembers a team's last givers; the result finds one by name and tier. */
export function buatIngatanPemberi({ I, S }: Konteks) {
  const ingatan = perTim(() => new Map<string, Pemberi>());
  I.on('gift', ({ tim, nama, tingkat, n, foto }: PeristiwaGift) => {
    const semua = ingatan[tim];
    const kunci = `${nama}|${tingkat}`;
    const ada = semua.get(kunci);
    if (ada && S.now - ada.t <= JEDA_PEMBERI) {
      Object.assign(ada, { n: ada.n + n, foto: foto || ada.foto, t: S.now });
      return;
    }
    // Deleting first puts the key at the end of the map's order, so the size limit below drops the
    // entry that was begun longest ago.
    semua.delete(kunci);
    semua.set(kunci, { n, foto, t: S.now });
    if (semua.size > MAKS.pemberi) semua.delete(semua.keys().next().value ?? '');
  });
  return (tim: Tim, nama: string, tingkat: number) => ingatan[tim].get(`${nama}|${tingkat}`) ?? null;
}

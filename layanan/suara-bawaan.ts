/*
 * Keeps one stored state per game, with the draft, the current release and the one before it, and
 * sends the resulting sounds to open game windows. The changes go through `ubah`, which merges the
 * new fields into that state, adds a history entry, saves, and only then tells the windows. What a
 * window gets is worked out per account, so one change can bring the draft to an administrator and
 * the release to somebody else.
 */
import { ambilMilik } from '../sv-game/shared/bersih/saring';
import type { RilisSuara } from '../sv-game/shared/live/jawaban';
import type { PesanGame } from '../sv-game/shared/live/pesan';
import { bersihkanSuaraBawaan, type SuaraBawaan } from '../sv-game/shared/suara/setelan';
import type { Akun } from './akun';
import { GalatLayanan } from './galat';
import type { Gudang } from './gudang';
import type { Siaran } from './siaran';

type Isi = Record<string, SuaraBawaan>;

interface Keadaan {
  draf: { isi: Isi } | null;
  rilis: RilisSuara | null;
  sebelumnya: RilisSuara | null;
  /** The highest number given so far: that of a withdrawn release is not given again. */
  versi: number;
  /** The newest first. */
  riwayat: { kapan: number; aksi: string; isi: string }[];
}

/**
 * Stands in for a game without a stored state. It is shared between games, so `ubah` spreads it
 * into a new object and never writes to it.
 */
const KOSONG: Keadaan = { draf: null, rilis: null, sebelumnya: null, versi: 0, riwayat: [] };
const RIWAYAT_MAKS = 50;

/** The sounds that administrators give all accounts in place of a game's own. Only they hear the draft. */
export function buatSuaraBawaan(gudang: Gudang, siaran: Siaran, adalahAdmin: (akun: Akun) => boolean) {
  const baca = (game: string) => gudang.ambil<Keadaan>(`suara-bawaan/${game}`) ?? KOSONG;

  function pesan(idAkun: string, game: string): PesanGame {
    const { draf, rilis } = baca(game);
    const akun = gudang.ambil<Akun>(`akun/${idAkun}`);
    // An administrator hears the release too as long as there is no draft.
    const berlaku = draf && akun && adalahAdmin(akun) ? draf : rilis;
    return { t: 'suara_bawaan', isi: berlaku?.isi ?? {} };
  }

  /** The result is the number of windows that were told. */
  async function ubah(game: string, baru: Partial<Keadaan>, aksi: string, isi: string): Promise<number> {
    const lama = baca(game);
    const riwayat = [{ kapan: Date.now(), aksi, isi }, ...lama.riwayat].slice(0, RIWAYAT_MAKS);
    await gudang.simpan(`suara-bawaan/${game}`, { ...lama, ...baru, riwayat });
    const jendela = siaran.jendelaGame(game);
    for (const ujung of jendela) ujung.kirim(pesan(ujung.akun, game));
    return jendela.length;
  }

  function berkas(f: unknown): SuaraBawaan {
    const ada = gudang.ambil<SuaraBawaan>(`berkas-bawaan/${typeof f === 'string' ? f : ''}`);
    if (!ada) throw new GalatLayanan('media_tidak_ada');
    return ada;
  }

  return {
    pesan,
    berkas,
    catatBerkas: (isi: SuaraBawaan) => gudang.simpan(`berkas-bawaan/${isi.f}`, isi),
    untuk(akun: Akun, game: string) {
      const { rilis, draf, sebelumnya, riwayat } = baca(game);
      return adalahAdmin(akun) ? { rilis, admin: { draf, sebelumnya, riwayat } } : { rilis };
    },
    /** A new draft starts from the release, or releasing one change would drop all the others. */
    async ubahDraf(game: string, kunci: string, f: unknown) {
      const { draf, rilis } = baca(game);
      const { [kunci]: _, ...lain } = (draf ?? rilis)?.isi ?? {};
      // Null takes the sound out again; anything else must name a recorded file, or this throws
      // before anything is saved.
      const baru = f === null ? undefined : berkas(f);
      const isi = bersihkanSuaraBawaan({ ...lain, [kunci]: baru });
      // A sound that was given but is gone after the cleaning had a key that is not accepted.
      // Without this check the draft would be saved unchanged and look like a success.
      if (baru && !ambilMilik(isi, kunci)) throw new GalatLayanan('pilihan_tidak_dikenal');
      await ubah(game, { draf: { isi } }, 'suara_draf', `${kunci} → ${baru?.n ?? 'suara asli game'}`);
    },
    async buangDraf(game: string) {
      const { draf } = baca(game);
      if (draf) await ubah(game, { draf: null }, 'suara_buang', `${Object.keys(draf.isi).length} suara`);
    },
    rilis(game: string, catatan: string) {
      const { draf, rilis: sebelumnya, versi: lalu } = baca(game);
      if (!draf) throw new GalatLayanan('draf_tidak_ada', { pesan: 'Belum ada draf untuk dirilis.' });
      // After release 2 is withdrawn, release 1 plays again but the stored number stays 2, so the
      // next release is 3.
      const versi = lalu + 1;
      const rilis = { isi: draf.isi, versi, pada: Date.now() };
      return ubah(game, { draf: null, rilis, sebelumnya, versi }, 'suara_rilis', `#${versi} ${catatan}`.trim());
    },
    async tarik(game: string) {
      const { rilis, sebelumnya } = baca(game);
      if (!rilis) throw new GalatLayanan('rilis_tidak_ada', { pesan: 'Tidak ada rilis yang bisa ditarik.' });
      // Goes back one step only: a second withdrawal in a row leaves no release, and a third
      // throws. A draft is left as it is.
      await ubah(game, { rilis: sebelumnya, sebelumnya: null }, 'suara_tarik', `#${rilis.versi}`);
      return sebelumnya;
    },
  };
}

export type LayananSuaraBawaan = ReturnType<typeof buatSuaraBawaan>;

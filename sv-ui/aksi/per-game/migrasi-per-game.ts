import { GalatApi } from '../../inti/api';
import type { AkunSaya } from '../../inti/toko/keadaan';

/**
 * "ok" = the service copied the account's settings into every game, "sudah" = it had done so, "live" = not while a
 * live runs, "mati" = not needed, "lambat" = still under way.
 */
export type HasilMigrasi = 'ok' | 'sudah' | 'live' | 'gagal' | 'mati' | 'lambat';

interface OpsiMigrasi {
  aktif?: () => boolean;
  /** Asks the service to migrate. */
  post: () => Promise<unknown>;
  /** Loads the settings again. */
  muatUlang: () => Promise<unknown>;
  selesai: (hasil: HasilMigrasi, jawaban: { already?: boolean }) => void;
  batasMs?: number;
}

const berhasil = (hasil: HasilMigrasi): boolean => hasil === 'ok' || hasil === 'sudah';

/** The one-time copy of the account's settings into every game. It never fails its caller: it tries again after the next live. */
export function buatMigrasiPerGame({ aktif = () => true, post, muatUlang, selesai, batasMs = 20_000 }: OpsiMigrasi) {
  let berjalan: Promise<HasilMigrasi> | null = null;
  /** An earlier attempt failed. */
  let tunda = false;

  const perlu = (me: AkunSaya | null): boolean => aktif() && (me?.perGameV ?? 0) < 1;

  async function jalankan(masihBerlaku: () => boolean): Promise<HasilMigrasi> {
    try {
      const jawaban = ((await post()) ?? {}) as { already?: boolean };
      if (!masihBerlaku()) return 'mati';
      tunda = false;
      const hasil = jawaban.already === true ? 'sudah' : 'ok';
      selesai(hasil, jawaban);
      return hasil;
    } catch (galat) {
      if (!masihBerlaku()) return 'mati';
      tunda = true;
      return galat instanceof GalatApi && (galat.code === 'sedang_live' || galat.status === 409) ? 'live' : 'gagal';
    }
  }

  /** Joins the migration under way, or starts one. */
  function migrasikan(): Promise<HasilMigrasi> {
    if (berjalan) return berjalan;
    const ini: Promise<HasilMigrasi> = jalankan(() => berjalan === ini).finally(() => {
      if (berjalan === ini) berjalan = null;
    });
    berjalan = ini;
    return ini;
  }

  /** Before the settings load: waits for the migration, but not for ever. */
  async function sebelumMuat(me: AkunSaya | null): Promise<HasilMigrasi> {
    if (!perlu(me)) return 'mati';
    const migrasi = migrasikan();
    let timer: ReturnType<typeof setTimeout> | undefined;
    const lambat = new Promise<'lambat'>((jawab) => {
      timer = setTimeout(() => jawab('lambat'), batasMs);
    });
    const hasil = await Promise.race([migrasi, lambat]);
    clearTimeout(timer);
    if (hasil === 'lambat') migrasi.then((akhir) => berhasil(akhir) && muatUlang());
    return hasil;
  }

  async function liveSelesai(): Promise<HasilMigrasi> {
    if (!tunda || !aktif()) return 'mati';
    const hasil = await migrasikan();
    if (berhasil(hasil)) await muatUlang();
    return hasil;
  }

  /** Another account: an answer that is still to come belongs to the old one. */
  function lupakan(): void {
    tunda = false;
    berjalan = null;
  }

  return {
    perlu,
    sebelumMuat,
    liveSelesai,
    lupakan,
    get tunda() {
      return tunda;
    },
  };
}

import { randomInt } from 'node:crypto';
import type { IdGameRoblox } from '../../sv-game/shared/roblox';
import { GalatLayanan } from '../galat';
import type { Gudang } from '../gudang';
import { acak } from '../kunci';

/** An open Roblox game. It shows its code until a streamer has typed it, and belongs to that account from then on. */
export interface ServerRoblox {
  id: string;
  game: IdGameRoblox;
  kode: string;
  akun: string;
}

const AWALAN = 'roblox/server/';
const SERVER_MAKS = 50;
const SALAH = { maks: 10, jendelaMs: 600_000 };

/** The links between accounts and open Roblox games. They last over lives and restarts. */
export function buatSambunganRoblox(gudang: Gudang) {
  // Every event of a live asks for its link, so they are at hand here.
  const semua = new Map(gudang.daftar<ServerRoblox>(AWALAN).map((server) => [server.id, server]));
  /** When an account has typed a wrong code. */
  const salah = new Map<string, number[]>();

  const daftar = () => [...semua.values()];
  const cari = (akun: string, game: string) => daftar().find((server) => server.akun === akun && server.game === game);

  function simpan(server: ServerRoblox) {
    gudang.simpan(AWALAN + server.id, server);
    semua.set(server.id, server);
    return server;
  }

  function tutup(id: string) {
    gudang.hapus(AWALAN + id);
    semua.delete(id);
  }

  function buka(game: IdGameRoblox): ServerRoblox {
    if (semua.size >= SERVER_MAKS) throw new GalatLayanan('terlalu_besar', { maks: SERVER_MAKS });
    const kode = String(randomInt(1_000_000)).padStart(6, '0');
    return daftar().some((lain) => lain.kode === kode) ? buka(game) : simpan({ id: acak(9), game, kode, akun: '' });
  }

  /** Uses a code up. The account's older link to the same game ends. */
  function sambung(akun: string, kode: unknown): ServerRoblox {
    const kini = Date.now();
    const percobaan = (salah.get(akun) ?? []).filter((pada) => kini - pada < SALAH.jendelaMs);
    if (percobaan.length >= SALAH.maks) {
      const menit = Math.ceil((percobaan[0] + SALAH.jendelaMs - kini) / 60_000);
      const pesan = `Terlalu banyak kode salah. Tunggu ${menit} menit, lalu ketik lagi kode di layar game Roblox.`;
      throw new GalatLayanan('terlalu_banyak_percobaan', { pesan });
    }
    const server = daftar().find((satu) => satu.akun === '' && satu.kode === kode);
    if (!server) {
      salah.set(akun, [...percobaan, kini]);
      throw new GalatLayanan('kode_tidak_dikenal');
    }
    const lama = cari(akun, server.game);
    if (lama) tutup(lama.id);
    return simpan({ ...server, kode: '', akun });
  }

  return { daftar, cari, buka, sambung, tutup };
}

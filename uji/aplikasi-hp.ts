import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { inject } from 'vitest';
import { jalankanLayanan, type OpsiLayanan } from '../layanan';
import { buatKlien } from './klien';
import { bukaHalaman, type HalamanUji } from './peramban';
import { halamanDari } from './teruskan';

// The phone's page in a browser, with the real local service behind it and a phone host that the test plays.

export interface PerintahHost {
  p: string;
  d: Record<string, unknown>;
}

declare global {
  /** The test's phone host, on pages that have one. */
  var hostUji: {
    /** Every command so far, oldest first. */
    perintah: PerintahHost[];
    siarkan(ev: string, d?: object): void;
  };
}

/** Runs in the page before the app: a phone host that keeps the sign-in and answers what the app waits for. */
function pasangHost(refreshAwal: string): void {
  let refresh = refreshAwal;
  let dengar = (_pesan: { data: string }) => {};
  const kirim = (pesan: object) => dengar({ data: JSON.stringify(pesan) });
  const jawaban: Record<string, (d: Record<string, unknown>) => unknown> = {
    awal: () => ({ versi: '1', versionCode: 7, model: 'HP Uji', perintah: ['bacakan', 'bacaBerhenti'] }),
    adaMasuk: () => ({ ada: refresh !== '' }),
    simpanMasuk: (d) => {
      refresh = String(d.refresh);
    },
    keluarMasuk: () => {
      refresh = '';
    },
    akses: async () => {
      const headers = { 'content-type': 'application/json' };
      const jawab = await fetch('/v1/auth/refresh', { method: 'POST', headers, body: JSON.stringify({ refresh }) });
      return jawab.json();
    },
    izin: () => ({ status: 'ditolak' }),
    status: () => ({ jaringan: 'wifi', baterai: 80 }),
  };
  globalThis.hostUji = { perintah: [], siarkan: (ev, d = {}) => kirim({ ev, d }) };
  globalThis.svPonsel = {
    async postMessage(teks) {
      const { id, p, d } = JSON.parse(teks);
      globalThis.hostUji.perintah.push({ p, d });
      kirim({ id, ok: true, hasil: (await jawaban[p]?.(d)) ?? {} });
    },
    addEventListener: (_jenis, terima) => {
      dengar = terima;
    },
  };
}

/** An account with its own client, and the phone's page signed in to it by the phone host, past the set-up. */
export async function bukaAplikasiHp(
  asal: string,
  email: string,
  hash = '',
  siapkan: (hal: HalamanUji) => unknown = () => {},
) {
  const klien = await buatKlien(asal, email);
  await klien.panggil('POST', '/v1/links/tiktok', { handle: email.replace(/@.*/, '') });
  const hal = await bukaHalaman('/kosong', { viewport: { width: 360, height: 800 } });
  await hal.addInitScript(pasangHost, klien.masuk.refresh);
  await hal.addInitScript(() => localStorage.setItem('sv_hp_siap', '1'));
  await siapkan(hal);
  await hal.goto(`${asal}/hp.html${hash}`);
  return { klien, hal };
}

/**
 * Starts a service of its own. `npm test` names the folder of the built pages, which open much faster; a test that
 * reaches into the app's modules asks for the sources.
 */
export async function jalankanAplikasiHp(modul = false, opsi: Partial<OpsiLayanan> = {}) {
  const halaman = halamanDari((!modul && process.env.SORVANI_HALAMAN) || inject('alamat'));
  const data = mkdtempSync(join(tmpdir(), 'sorvani-hp-'));
  const layanan = await jalankanLayanan({ port: 0, data, diam: true, ...halaman, ...opsi });
  return {
    asal: layanan.asal,
    buka: (email: string, hash?: string, siapkan?: (hal: HalamanUji) => unknown) =>
      bukaAplikasiHp(layanan.asal, email, hash, siapkan),
    async tutup() {
      await layanan.tutup();
      rmSync(data, { recursive: true, force: true });
    },
  };
}

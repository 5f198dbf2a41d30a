/*
 * Runs the gift-row page as a demo without the service, on settings held in React state. The demo
 * module borrows lari's actions and swaps in a cleaner that keeps rows for both sides. A change
 * made on the page goes through that cleaner before it becomes the new state. The account
 * documents have to be in the store before the page is rendered, which mainkan takes care of.
 */
import '../../../styles/app.css';
import { useState } from 'react';
import { createRoot } from 'react-dom/client';
import { keRekam } from '../../../../sv-game/shared/bersih/saring';
import { type BarisBawaanRoblox, modulLari } from '../../../../sv-game/shared/roblox';
import { dokBawaan } from '../../../inti/dokumen';
import { gameRoyale } from '../../../inti/katalog/katalog-game';
import { ubahKeadaan } from '../../../inti/toko';
import { IsiAksiGameRoblox } from './index';
import type { DokumenBaris, ModulBaris } from './model';

// No game of ours keeps gift rows, so their page is shown and tested with lari's actions under a cleaner that does.

const kolom = (baris: unknown, bawaan: readonly BarisBawaanRoblox[]) =>
  (Array.isArray(baris) ? baris : bawaan).map((satu) => ({ n: modulLari.nBawaan(satu.koin, satu.aksi), ...satu }));

const modulContoh: ModulBaris = {
  ...modulLari,
  // The rows come after the spread so that they replace whatever lari's cleaner returns under the
  // same names. A missing list gets the default rows, but an empty array stays empty.
  clean: (masuk) => ({
    ...modulLari.clean(masuk),
    maju: kolom(keRekam(masuk).maju, modulLari.MAJU_BAWAAN),
    ganggu: kolom(keRekam(masuk).ganggu, modulLari.GANGGU_BAWAAN),
  }),
  // A row takes part when its code is switched on and not blank. The result flattens the donation
  // fields and adds the action and its count, the shape that the donation section reads.
  kodeDonasiAktif: ({ maju, ganggu }) =>
    [...maju, ...ganggu].flatMap(({ donasi, aksi, n }) => (donasi?.on && donasi.kode ? [{ ...donasi, aksi, n }] : [])),
};

/** The account's documents that the page would ask the service for. */
export function siapkanContohAksiBaris(): void {
  const siap = <T,>(data: T) => ({ data, state: 'siap' as const });
  ubahKeadaan({ docs: { aksi: siap(dokBawaan('aksi')), donasi: siap(dokBawaan('donasi')) } });
}

export function ContohAksiBaris() {
  const [data, aturData] = useState(() => modulContoh.clean());
  // Works from the latest state rather than the rendered one, so two changes in quick succession
  // build on each other.
  const simpan = (ubah: (kini: DokumenBaris) => object) => aturData((kini) => modulContoh.clean(ubah(kini)));
  return (
    <IsiAksiGameRoblox
      K={modulContoh}
      game={{ ...gameRoyale, name: 'Game contoh' }}
      route={{ scope: 'game' }}
      setelan={{ data, simpan, galat: '', status: '' }}
    />
  );
}

export function mainkan(): void {
  // Must come before the render, so the first pass already finds both documents marked as ready.
  siapkanContohAksiBaris();
  createRoot(document.body.appendChild(document.createElement('div'))).render(<ContohAksiBaris />);
}

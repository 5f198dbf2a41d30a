/*
 * Mounts one scene, chosen by name, into the page for a test to drive. The widgets get small
 * wrappers that keep just enough state to behave as in the app, and their callbacks report through
 * `catat`. The store functions and some phone helpers are exported again, so that the test changes
 * the same store that the mounted widgets read.
 */
import '../styles/app.css';
import { type ReactNode, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { ambilKeadaan, ubahKeadaan } from '../inti/toko';
import { KelolaChannel } from './channel-tiktok';
import * as Hp from './hp';
import { InputAngka, InputTeks, Modal, TombolYakin } from './index';

// Scenes that a browser test plays by mouse and keyboard. What the widgets report stands in `catatan`.

export const catatan: unknown[] = [];
/**
 * The `void` drops the new length that `push` returns, so a widget's callback hands back nothing.
 */
const catat = (isi: unknown) => void catatan.push(isi);

function Isian() {
  const [bulat, aturBulat] = useState(5);
  const [pecahan, aturPecahan] = useState(5);
  const [koin, aturKoin] = useState(1234);
  // Records the value and then sets the state, so a number field gets its own commit back as
  // `value`. The text fields below keep a fixed `value` instead.
  const simpan = (atur: (nilai: number) => void) => (nilai: number) => {
    catat(nilai);
    atur(nilai);
  };
  return (
    <>
      <InputAngka label="bulat" value={bulat} min={-10} max={100} onCommit={simpan(aturBulat)} />
      <InputAngka label="pecahan" value={pecahan} int={false} onCommit={simpan(aturPecahan)} />
      <InputAngka label="harga" belakang="koin" value={koin} min={1} onCommit={simpan(aturKoin)} />
      <InputTeks label="nama" value="lama" maxLength={8} onCommit={catat} />
      <InputTeks label="cerita" value="" multiline onCommit={catat} />
    </>
  );
}

function Dialog() {
  const [terbuka, aturTerbuka] = useState<string[]>([]);
  const buka = (nama: string) => aturTerbuka((lama) => [...lama, nama]);
  // Takes out every entry of that name, so a dialog that was added twice still closes in one go.
  const tutup = (nama: string) => () => aturTerbuka((lama) => lama.filter((isi) => isi !== nama));
  return (
    <>
      <button type="button" onClick={() => buka('luar')}>
        buka
      </button>
      {terbuka.includes('luar') && (
        <Modal title="Luar" onClose={tutup('luar')}>
          <button type="button">satu</button>
          <button type="button" onClick={() => buka('dalam')}>
            dua
          </button>
        </Modal>
      )}
      {terbuka.includes('dalam') && (
        <Hp.LembarHp judul="Dalam" onTutup={tutup('dalam')}>
          <p>Tanpa tombol.</p>
        </Hp.LembarHp>
      )}
    </>
  );
}

const ADEGAN: Record<string, () => ReactNode> = {
  isian: () => <Isian />,
  yakin: () => (
    <TombolYakin onConfirm={() => catat('hapus')} onArmedChange={catat} timeout={3000}>
      Hapus
    </TombolYakin>
  ),
  dialog: () => <Dialog />,
  bilah: () => <Hp.BilahBawahHp aktif="beranda" />,
  segmen: () => (
    <Hp.SegmenHp
      label="Rentang"
      pilihan={[
        ['7', '7 hari'],
        ['30', '30 hari'],
      ]}
      nilai="7"
      onPilih={catat}
    />
  ),
  channel: () => <KelolaChannel id="uji" onVerified={catat} />,
};

/**
 * The name must be a key of `ADEGAN`: for an unknown one the lookup gives undefined and the call
 * throws. Each call adds a new container to the body.
 */
export function mainkan(adegan: string): void {
  createRoot(document.body.appendChild(document.createElement('div'))).render(ADEGAN[adegan]!());
}

export { ambilKeadaan, ubahKeadaan };
export const { jalankanKembali, kirimKodeMasuk, penyimpananSesi } = Hp;

/*
 * Starts the phone app step by step: page set-up first, then the greeting that brings the host's
 * answer about the device, then the load watcher and the token store, and last the React tree. The
 * greeting and the token store are awaited, so the steps after them can build on their results.
 */
import { createRoot } from 'react-dom/client';
import { adaJembatanHp, infoHp } from '../host/info-hp';
import { alamatApi, pasangSumberSidik } from '../inti/api';
import { pasangPenyimpanToken } from '../inti/api/token';
import { rapikanAlamatAwal } from '../inti/rute';
import { CangkangHp } from './cangkang/cangkang';
import { pasangGambarPulih } from './cangkang/gambar-pulih';
import { Penjaga } from './cangkang/penjaga';
import { pasangInsetHp, pasangLatarPad, pasangTemaAwal } from './cangkang/siapkan-halaman';
import { cegatTautanLuar, cobaPanggilPonsel, dengarPonsel, panggilPonsel, terimaInfoHp } from './host/jembatan-ponsel';
import { pantauTata, terimaLayarHost } from './host/tata-letak';
import { periksaMasukHp } from './masuk/masuk-hp';
import { pantauBebanPerangkat } from './perangkat/beban-perangkat';
import { penyimpananTokenPonsel } from './perangkat/penyimpanan-token';

/** The phone host knows the device and keeps the sign-in. */
async function pasangMilikHost(): Promise<void> {
  // No answer from the host becomes "", so the source still yields a string.
  pasangSumberSidik(async () => (await cobaPanggilPonsel('sidik'))?.sidik ?? '');
  const jawaban = await cobaPanggilPonsel('adaMasuk');
  // A missing answer counts as not signed in.
  pasangPenyimpanToken(penyimpananTokenPonsel(Boolean(jawaban?.ada), panggilPonsel));
}

/** Starts the phone app: prepares the page, greets the phone host, and shows the shell. */
export async function mulaiHp(): Promise<void> {
  document.documentElement.classList.add('hp');
  rapikanAlamatAwal();
  pasangTemaAwal();
  pasangInsetHp();
  pasangLatarPad();
  pasangGambarPulih();
  pantauTata({ pada: dengarPonsel });
  terimaInfoHp(await cobaPanggilPonsel('awal', { api: alamatApi }));
  terimaLayarHost(infoHp.layar);
  pantauBebanPerangkat({ panggil: panggilPonsel, pada: dengarPonsel });
  // Awaited so that the host's token store is in place before `periksaMasukHp` starts.
  if (adaJembatanHp) await pasangMilikHost();
  cegatTautanLuar();
  // This call and the next are not awaited, so the first render does not wait for them.
  void cobaPanggilPonsel('arah', { nilai: 'tegak' });
  void periksaMasukHp();
  createRoot(document.getElementById('app')!).render(
    <Penjaga>
      <CangkangHp />
    </Penjaga>,
  );
}

/*
 * Lets an administrator replace one default sound of a game. A new sound is uploaded or copied
 * from the administrator's own, held in this dialog as a pick, and reaches the draft only when it
 * is saved; releasing it to all accounts happens elsewhere. Uploading, copying, saving and playing
 * in the game window share one busy state, which disables most of the buttons while a task runs
 * and turns its result or failure into a toast.
 */
import { useEffect, useRef, useState } from 'react';
import type { SuaraBawaan } from '../../../../sv-game/shared/suara/setelan';
import { Catatan, Modal, TombolYakin } from '../../../kit';
import { pilihSapaan } from '../../../teks/sapaan';
import { TombolDengar } from '../bagian';
import type { BarisSuara } from '../katalog/bentuk';
import { putarPratinjau } from '../pemutar/berkas';
import { pakaiSuaraSaya } from '../sumber/klien';
import { TabSumberSuara } from '../sumber/tab';
import { PERINGATAN_HAK_CIPTA, teksDetikSuara } from '../teks';
import { pakaiKerja } from './kerja';
import {
  type CatatanBawaan,
  cobaBawaanDiJendela,
  isiSuaraBawaan,
  salinMediaKeBawaan,
  simpanDrafBawaan,
  unggahSuaraBawaan,
  urlSuaraBawaan,
} from './klien';

/**
 * Caps the row of the administrator's own sounds; any beyond the first twelve are not offered
 * there.
 */
const CIP_MAKS = 12;

interface Props {
  game: string;
  baris: BarisSuara;
  data?: CatatanBawaan;
  /** Plays the game's own sound. */
  onCobaAsli(): void;
  onClose(): void;
}

/**
 * The row is a tuple, so these names depend on position: key, name, description, mark.
 */
export function ModalSuaraBawaanAdmin({ game, baris: [kunci, nama, ket, tanda], data, onCobaAsli, onClose }: Props) {
  // Picks the larger limits on length and size. A row qualifies by its mark or by its key, so
  // renaming a key that contains "Musik" or "Suasana" can change what may be uploaded.
  const panjang = tanda === 'Terus' || /Musik|Suasana/.test(kunci);
  // With no draft this falls back to the release, so an entry here does not prove that a draft
  // exists.
  const diDraf: SuaraBawaan | undefined = isiSuaraBawaan(data)[kunci];
  const milik = pakaiSuaraSaya();
  // Picked but not saved; closing the dialog drops it.
  const [baru, aturBaru] = useState<SuaraBawaan>();
  const [kerja, jalankan] = pakaiKerja<'unggah' | 'salin' | 'simpan' | 'jendela'>();
  // What the game window plays on request: the fresh pick first, otherwise the saved entry. With
  // neither, the row of buttons is not shown.
  const dicoba = baru ?? diDraf;
  const tombolSimpan = useRef<HTMLButtonElement>(null);
  // It appears below the list that the sound was picked from, out of sight.
  useEffect(() => {
    // The ref is filled by the time the effect runs, because the save button is rendered together
    // with the pick.
    if (baru) tombolSimpan.current?.scrollIntoView({ block: 'center' });
  }, [baru]);

  // Runs an upload or a copy and keeps what it yields as the pick. If that fails, the earlier pick
  // stays, since the state is set only after the wait.
  const pilih = (apa: 'unggah' | 'salin', ambil: () => Promise<SuaraBawaan>) =>
    jalankan(apa, async () => {
      aturBaru(await ambil());
      // An empty message shows no toast; the new row in the dialog is the feedback.
      return '';
    });
  // Null takes the entry back to the game's own sound, a file name stores that file in the draft.
  // The pick is cleared only after a file was stored, so going back to the original leaves an
  // unsaved pick in place.
  const simpan = (f: string | null) =>
    jalankan('simpan', async () => {
      await simpanDrafBawaan(game, kunci, f);
      if (!f) return `${nama}: draf kembali ke suara asli game.`;
      aturBaru(undefined);
      return `${nama}: disimpan di draf. Jendela game admin sudah memakainya.`;
    });
  // The call can succeed without a game window to play in; the answer says so, and the toast then
  // asks to open one.
  const diJendela = (f: string) =>
    jalankan('jendela', async () =>
      (await cobaBawaanDiJendela(game, f)).jendela
        ? 'Diputar di jendela game.'
        : 'Buka jendela game dulu (Jendela game › Buka).',
    );

  // Without an entry the row stands for the game's own sound, and its button plays that instead of
  // a file. A missing duration text is filtered out, so no lone separator is left behind.
  const barisEntri = (judul: string, entri?: SuaraBawaan) => (
    <div className="sg-baris rapat">
      <span className="sg-teks">
        <small>{judul}</small>
        <b>{entri ? [entri.n, teksDetikSuara(entri.d)].filter(Boolean).join(' · ') : 'Suara asli game'}</b>
      </span>
      <TombolDengar onClick={() => (entri ? putarPratinjau(urlSuaraBawaan(entri.f)) : onCobaAsli())} />
    </div>
  );
  // The way back to the original is closed when there is no entry to remove, and while any task
  // runs.
  const kaki = (
    <>
      <TombolYakin
        class="btn"
        disabled={!!kerja || !diDraf}
        confirmText="Klik lagi: draf pakai suara asli game"
        onConfirm={() => void simpan(null)}
      >
        Pakai suara asli game
      </TombolYakin>
      <button type="button" className="btn utama" onClick={onClose}>
        Selesai
      </button>
    </>
  );

  return (
    <Modal
      title={`Suara bawaan · ${nama}`}
      sub="Khusus admin. Disimpan sebagai draf dulu (hanya akun admin yang mendengarnya), lalu Rilis suara bawaan untuk semua akun."
      footer={kaki}
      onClose={onClose}
    >
      <div className="sg-tumpuk">
        <p>{ket}</p>
        {barisEntri('Semua akun sekarang', data?.rilis?.isi[kunci])}
        {barisEntri('Di draf', diDraf)}
        <p className="sg-teks">
          <b>Suara baru</b>
          <small>
            {panjang
              ? 'MP3, WAV, OGG, atau M4A · musik / suara berulang paling lama 5 menit · maks 10 MB'
              : 'MP3, WAV, OGG, atau M4A · paling lama 15 detik · maks 3 MB'}
          </small>
        </p>
        <TabSumberSuara
          admin={{ panjang }}
          sibukLuar={kerja === 'unggah'}
          onFile={(berkas) => pilih('unggah', () => unggahSuaraBawaan(game, berkas, panjang))}
        />
        {milik.length > 0 && (
          <div className="sg-cip">
            {pilihSapaan('Atau dari suara Anda:')}
            {milik.slice(0, CIP_MAKS).map(({ id, nama: judul }) => (
              <button
                key={id}
                type="button"
                className="btn kecil"
                disabled={!!kerja}
                onClick={() => void pilih('salin', () => salinMediaKeBawaan(game, id))}
              >
                {judul}
              </button>
            ))}
          </div>
        )}
        {baru && barisEntri('Dipilih', baru)}
        {dicoba && (
          <div className="sg-cip">
            <button type="button" className="btn" disabled={!!kerja} onClick={() => void diJendela(dicoba.f)}>
              {baru ? 'Dengar di jendela game' : 'Dengar draf di jendela game'}
            </button>
            {baru && (
              <button
                ref={tombolSimpan}
                type="button"
                className="btn utama"
                disabled={!!kerja}
                onClick={() => void simpan(baru.f)}
              >
                {kerja === 'simpan' ? 'Menyimpan…' : 'Simpan sebagai bawaan (draf)'}
              </button>
            )}
          </div>
        )}
        <Catatan tone="warn">{pilihSapaan(PERINGATAN_HAK_CIPTA)}</Catatan>
      </div>
    </Modal>
  );
}

/*
 * Offers three ways to obtain a sound and shows one at a time: a file from the device, the games'
 * sounds or an online search. All three get the same props and report through the same `onFile`,
 * so the parent need not know which one was used. Previews started in any of them are stopped when
 * the whole panel goes away.
 */
import { type ChangeEvent, useEffect, useRef, useState } from 'react';
import { Ikon } from '../../../icons';
import { jenisBerkasSuara } from '../../../inti/dokumen/suara-ganti';
import { pilihSapaan } from '../../../teks/sapaan';
import { hentikanPratinjau } from '../pemutar/berkas';
import { PERINGATAN_HAK_CIPTA, toastGalat } from '../teks';
import { PencarianSuaraOnline, type PropsDaftarSumber, PustakaSuaraGame } from './daftar';

interface PropsTab extends PropsDaftarSumber {
  /** An upload runs. */
  sibukLuar: boolean;
}

function DariPc({ onFile, admin, sibukLuar }: PropsTab) {
  const isian = useRef<HTMLInputElement>(null);
  async function terima({ target }: ChangeEvent<HTMLInputElement>) {
    // Undefined when the picker closes without a choice; then nothing is uploaded.
    const berkas = target.files?.[0];
    // The failure is caught here so that the reset below runs after a failed upload too.
    if (berkas) await onFile(berkas).catch(toastGalat('Berkas gagal diunggah.'));
    // So that the same file can be chosen again.
    target.value = '';
  }
  return (
    <>
      <p className="sk-sub">
        Pilih file suara yang ada di perangkat ini.{' '}
        {admin?.panjang
          ? 'MP3, WAV, OGG, atau M4A · paling lama 5 menit · maks 10 MB.'
          : 'MP3, WAV, OGG, atau M4A · paling lama 15 detik · maks 3 MB.'}
      </p>
      <button type="button" className="btn" disabled={sibukLuar} onClick={() => isian.current?.click()}>
        <Ikon name="upload" /> {sibukLuar ? 'Mengunggah…' : pilihSapaan('Pilih file dari PC', 'Pilih file dari HP')}
      </button>
      <input ref={isian} type="file" hidden accept={jenisBerkasSuara} onChange={terima} />
    </>
  );
}

/**
 * Each entry carries its own component. It stays a module constant because the selected tab is
 * found by object identity.
 */
const SUMBER_SUARA = [
  { nama: 'Dari perangkat', ikon: 'upload', Isi: DariPc },
  { nama: 'Suara game', ikon: 'speaker', Isi: PustakaSuaraGame },
  { nama: 'Cari online', ikon: 'cari', Isi: PencarianSuaraOnline },
];

/** Gets a sound file from the computer, from the games' own sounds or from a search. */
export function TabSumberSuara(props: PropsTab) {
  // Changing tabs unmounts the previous source, so its search text and hits are gone on return.
  const [tab, aturTab] = useState(SUMBER_SUARA[0]);
  // The effect does nothing on mount; it returns the stop function as its cleanup. With the empty
  // dependency list that runs on unmount, not on a change of tab.
  useEffect(() => hentikanPratinjau, []);
  return (
    <div className="sg-tumpuk">
      <div className="sg-cip" role="tablist" aria-label="Ambil suara dari">
        {SUMBER_SUARA.map((satu) => (
          <button
            key={satu.nama}
            type="button"
            role="tab"
            className="btn kecil"
            aria-selected={satu === tab}
            onClick={() => aturTab(satu)}
          >
            <Ikon name={satu.ikon} /> {satu.nama}
          </button>
        ))}
      </div>
      <tab.Isi {...props} />
      {!props.admin && <p className="sk-sub">{pilihSapaan(PERINGATAN_HAK_CIPTA)}</p>}
    </div>
  );
}

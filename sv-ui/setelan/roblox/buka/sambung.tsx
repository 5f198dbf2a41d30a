/*
 * Links a running Roblox game to the streamer's account with the 6-digit code from the game
 * screen. `kirim` checks the code locally, sends it through `sambungkanRoblox`, and reports
 * success as a toast and failure under the field. The status pill does not depend on the form: it
 * follows the store, so it also changes when the link does for another reason.
 */
import { type FormEvent, useId, useState } from 'react';
import { GalatApi, pesanGalat } from '../../../inti/api';
import { pakaiKeadaan, tampilkanToast } from '../../../inti/toko';
import { GalatIsian, PilStatus } from '../../../kit';
import { cekSesiJalan } from '../../../sambungan/live/sesi-hp';
import { pilihSapaan } from '../../../teks/sapaan';
import { BagianKartu } from '../../kartu';
import { DaftarKalimat } from '../bagian';
import { sambungkanRoblox } from '../sambungan';
import { pakaiStatusSambungan } from './hero';

const LANGKAH = [
  'Klik **Buka game di Roblox** di atas (aplikasi Roblox di PC yang dipakai siaran).',
  'Di bagian atas layar game muncul **kode sambung 6 angka**.',
  'Ketik kodenya di bawah, lalu **Sambungkan**. Cukup sekali selama game Roblox masih terbuka; live berikutnya langsung tersambung.',
];
const KODE_SALAH = 'Kode sambung terdiri dari 6 angka, terlihat di bagian atas layar game Roblox.';
const TIDAK_DIKENAL = 'Kode tidak dikenal. Pastikan game Roblox masih terbuka dan kodenya sama dengan di layar.';

interface PropsKartuSambung {
  K: { readonly GAME: string; readonly NAMA: string };
  /** For a game that shows its code in another way. */
  langkah?: readonly string[];
  /**
   * Should go with `langkah`, since the default text tells where the code appears on the screen.
   */
  kodeSalah?: string;
}

export function KartuSambungRoblox({ K, langkah = LANGKAH, kodeSalah = KODE_SALAH }: PropsKartuSambung) {
  const { ada, live } = pakaiStatusSambungan(K.GAME);
  // True only when the running session belongs to this game; a live session of another game does
  // not count as waiting.
  const menunggu = pakaiKeadaan((keadaan) => cekSesiJalan(keadaan) && keadaan.session?.gameId === K.GAME);
  const [ketikan, aturKetikan] = useState('');
  const [sibuk, aturSibuk] = useState(false);
  const [galat, aturGalat] = useState('');
  const idGalat = useId();
  const mulaiLive = `mulai live ${K.NAMA} untuk menjalankan gift`;

  async function kirim(kejadian: FormEvent) {
    kejadian.preventDefault();
    // Anything but digits is dropped, so "123 456" is accepted as 123456. That is why the field
    // allows 7 characters rather than 6.
    const kode = ketikan.replace(/\D/g, '');
    if (kode.length !== 6) return aturGalat(kodeSalah);
    // Removes the message of an earlier try before the new one starts.
    aturGalat('');
    aturSibuk(true);
    try {
      // The result tells whether live events already reach the game. If not, the toast reminds the
      // streamer to start the live.
      const mengalir = await sambungkanRoblox(kode);
      // Cleared only after success, so a refused code stays in the field to be corrected.
      aturKetikan('');
      tampilkanToast(mengalir ? pilihSapaan(`${K.NAMA} tersambung ke live Anda`) : `Roblox tersambung · ${mulaiLive}`);
    } catch (sebab) {
      // Status 404 is read as an unknown code and gets its own advice; other failures show their
      // own message.
      const takDikenal = sebab instanceof GalatApi && sebab.status === 404;
      aturGalat(takDikenal ? TIDAK_DIKENAL : `Gagal menyambungkan: ${pesanGalat(sebab)}`);
    } finally {
      // Runs after success and failure alike, or the button would stay disabled after an error.
      aturSibuk(false);
    }
  }

  const belum = menunggu
    ? 'Belum tersambung · gift live menunggu, aksinya jalan begitu kode dimasukkan'
    : 'Belum ada game Roblox yang tersambung';
  // From the strongest state to the weakest: live events flowing, linked without a live, not
  // linked. Only the last one makes use of `menunggu`.
  const status = live
    ? 'Tersambung · gift & komentar live masuk ke game'
    : pilihSapaan(ada ? `Tersambung ke akun Anda · ${mulaiLive}` : belum);
  return (
    <BagianKartu ikon="link" judul="Sambungkan game Roblox">
      <div role="status">
        <PilStatus ok={ada} text={status} />
      </div>
      <div className="rb-sambung">
        <DaftarKalimat bernomor butir={langkah} />
        <form noValidate onSubmit={kirim}>
          <input
            className="input angka"
            inputMode="numeric"
            autoComplete="off"
            placeholder="000000"
            maxLength={7}
            aria-label="Kode sambung"
            aria-invalid={galat !== '' || undefined}
            aria-describedby={galat ? idGalat : undefined}
            value={ketikan}
            onChange={({ target }) => aturKetikan(target.value)}
          />
          <button type="submit" className="btn utama" disabled={sibuk}>
            {sibuk ? 'Menyambungkan…' : 'Sambungkan'}
          </button>
          <GalatIsian id={idGalat}>{galat}</GalatIsian>
        </form>
      </div>
    </BagianKartu>
  );
}

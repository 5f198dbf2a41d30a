/*
 * Renders the management of the account's TikTok channels: the one in use, the saved ones as
 * cards, and either a button or a form for adding another. The account data and the live state
 * come from the store. One `kerja` object holds what is typed, the running task and the error, and
 * is passed to the cards, the dialog and the form, which call its methods instead of keeping state
 * themselves.
 */
import type { FormEvent } from 'react';
import { Ikon, Maskot } from '../icons';
import { pakaiKeadaan } from '../inti/toko';
import { ringkasAkun } from '../sambungan/akun/ringkasan-akun';
import { cekSesiJalan } from '../sambungan/live/sesi-hp';
import { pilihSapaan } from '../teks/sapaan';
import { channelAktif, teksBatasHarian } from './channel/aturan';
import { DialogHapusChannel, KartuChannel } from './channel/kartu';
import { type JawabanVerifikasi, type KerjaChannel, pakaiKerjaChannel } from './channel/kerja';
import { Catatan, GalatIsian, KotakBerhasil } from './status';

export { channelAktif } from './channel/aturan';
export * from './channel/baris';

const SAMBUNG_SENDIRI =
  'Saat live, Sorvani tersambung sendiri ke live TikTok channel ini dan setiap gift dihitung sekali.';

export interface PropsKelolaChannel {
  /** Larger fields and button. */
  big?: boolean;
  /** Prefix of the elements' ids. */
  id?: string;
  /** Called after a channel was added or chosen. */
  onVerified?: (jawaban: JawabanVerifikasi) => void;
}

/** Where the streamer adds, picks, corrects and deletes TikTok channels. Always shows the service's list. */
export function KelolaChannel({ big = false, id = 'tt', onVerified }: PropsKelolaChannel) {
  const me = pakaiKeadaan((keadaan) => keadaan.me);
  const live = pakaiKeadaan(cekSesiJalan);
  const { channels, channelBatas } = ringkasAkun({ me });
  const aktif = channelAktif({ me });
  const kerja = pakaiKerjaChannel(!aktif, onVerified);

  // The active channel may come from the account's own fields while the list is empty; it is then
  // shown as the only card.
  const tersimpan = channels.length || !aktif ? channels : [aktif];
  // The error element with this id is rendered once: inside the add form while that is open,
  // otherwise below the cards. The username form in a card points to the same id, so its error is
  // announced in either case.
  const idGalat = `${id}Err`;
  // With nothing left for the day the add button is locked, and the text beside it tells when
  // adding is possible again. During a live that text is hidden, since the live locks the button
  // as well.
  const habis = channelBatas.sisa <= 0;
  return (
    <div className={`kelola-channel ${big ? 'besar' : ''}`}>
      {aktif && (
        <KotakBerhasil>
          <b>Channel dipakai: @{aktif.handle}</b>
          <small>{pilihSapaan(SAMBUNG_SENDIRI, SAMBUNG_SENDIRI)}</small>
        </KotakBerhasil>
      )}
      {tersimpan.length > 0 && (
        <ul className="hp-daftar tumpuk" aria-label="Channel TikTok tersimpan">
          {tersimpan.map((c) => (
            <KartuChannel key={c.id} c={c} dipakai={c.id === aktif?.id} {...{ live, kerja, idGalat }} />
          ))}
        </ul>
      )}
      {tersimpan.length > 0 && live && <small className="redup">Channel bisa diganti setelah live selesai.</small>}
      {!kerja.terbuka && <GalatIsian id={idGalat}>{kerja.galat}</GalatIsian>}
      {kerja.dihapus && <DialogHapusChannel c={kerja.dihapus} kerja={kerja} />}
      {kerja.terbuka ? (
        <FormTambah {...{ id, idGalat, big, live, kerja }} bisaBatal={aktif !== null} />
      ) : (
        <div className="jajar">
          <button
            type="button"
            className={big ? 'btn' : 'btn kecil'}
            disabled={live || habis}
            onClick={() => kerja.bukaForm(true)}
          >
            <Ikon name="plus" size={16} />
            Tambah channel
          </button>
          {habis && !live && <small className="redup">{teksBatasHarian(channelBatas.bolehLagi)}</small>}
        </div>
      )}
    </div>
  );
}

interface PropsFormTambah {
  id: string;
  idGalat: string;
  big: boolean;
  live: boolean;
  kerja: KerjaChannel;
  /**
   * False while no channel is active, so that the form offers no way to cancel.
   */
  bisaBatal: boolean;
}

function FormTambah({ id, idGalat, big, live, kerja, bisaBatal }: PropsFormTambah) {
  const { galat } = kerja;
  // 'link' marks the adding of a channel; other running tasks do not lock this form.
  const menambah = kerja.sibuk === 'link';
  // Without preventDefault the browser would submit the form itself and reload the page. Enter in
  // the field comes through here too, but a disabled submit button blocks it, so a live also stops
  // adding by keyboard.
  const kirim = (e: FormEvent) => {
    e.preventDefault();
    kerja.tambah();
  };
  // The field stays open for typing during a live; only a running save locks it. aria-invalid is
  // left out rather than set to false when there is no error.
  return (
    <form className="tumpuk" onSubmit={kirim}>
      <div className="isian">
        <label htmlFor={`${id}User`}>Username TikTok</label>
        <div className={`input username ${big ? 'besar' : ''} ${galat ? 'salah' : ''}`}>
          <span aria-hidden="true">@</span>
          <input
            id={`${id}User`}
            placeholder="username"
            autoComplete="off"
            autoCapitalize="none"
            spellCheck={false}
            value={kerja.username}
            disabled={menambah}
            aria-invalid={galat !== '' || undefined}
            aria-describedby={galat ? idGalat : undefined}
            onChange={(e) => kerja.ketikUsername(e.target.value)}
          />
        </div>
      </div>
      <div className="maskot-baris">
        <Maskot pose="aman" size={48} alt="" />
        <small className="redup">Username saja, tanpa sandi. Aplikasi tidak pernah meminta sandi TikTok.</small>
      </div>
      <GalatIsian id={idGalat}>{galat}</GalatIsian>
      {live && <Catatan tone="warn">Akhiri live dulu sebelum menambah atau mengganti channel.</Catatan>}
      <div className="form-username">
        <button type="submit" className={`btn utama ${big ? 'besar' : ''}`} disabled={menambah || live}>
          {menambah ? 'Membaca profil…' : 'Simpan channel'}
        </button>
        {bisaBatal && (
          <button type="button" className="btn polos" disabled={menambah} onClick={() => kerja.bukaForm(false)}>
            Batal
          </button>
        )}
      </div>
    </form>
  );
}

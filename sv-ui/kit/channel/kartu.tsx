/*
 * Shows one saved channel as a card with its actions, a form for correcting its username and the
 * dialog that confirms its deletion. Nothing here holds state: `kerja` says which card is being
 * edited and which task runs, and every button calls back into it. `sibuk` is '' when idle,
 * otherwise a task name with the channel's id, such as "edit:7", so all controls can lock while
 * one of them shows progress.
 */
import type { FormEvent } from 'react';
import type { ChannelTiktok } from '../../inti/toko/keadaan';
import { Modal } from '../modal';
import { BarisChannel } from './baris';
import type { KerjaChannel } from './kerja';

interface PropsKartuChannel {
  c: ChannelTiktok;
  /** The live reads this channel. */
  dipakai: boolean;
  live: boolean;
  kerja: KerjaChannel;
  idGalat: string;
}

/** One saved channel with what can be done to it. */
export function KartuChannel({ c, dipakai, live, kerja, idGalat }: PropsKartuChannel) {
  // `ubah` holds the id and the text of a single channel, so opening the form on one card closes
  // it on another.
  const { sibuk, ubah } = kerja;
  const memilih = sibuk === `pilih:${c.id}`;
  // The channel in use shows a mark in place of the button, so it cannot be picked again.
  const aksi = dipakai ? (
    <b className="channel-dipakai">Dipakai</b>
  ) : (
    <button
      type="button"
      className="btn kecil"
      aria-label={`Pakai @${c.handle}`}
      disabled={live || sibuk !== ''}
      aria-busy={memilih || undefined}
      onClick={() => kerja.pakai(c)}
    >
      Pakai
    </button>
  );
  return (
    <li className="kartu sunk pad kartu-channel">
      <BarisChannel c={c} aksi={aksi} />
      {ubah?.id === c.id ? (
        <FormUsername c={c} teks={ubah.teks} kerja={kerja} idGalat={idGalat} />
      ) : (
        <AksiChannel c={c} dipakai={dipakai} live={live} kerja={kerja} />
      )}
    </li>
  );
}

function AksiChannel({ c, dipakai, live, kerja }: Omit<PropsKartuChannel, 'idGalat'>) {
  // A live or any running task locks both buttons. The channel in use can still have its username
  // corrected, but not be deleted.
  const tertutup = live || kerja.sibuk !== '';
  // The live comes first, since it locks more than being in use does; when neither holds, the
  // value is false and no note appears.
  const catatan = live
    ? 'Sedang live: akhiri live dulu untuk mengubah channel.'
    : dipakai && 'Sedang dipakai. Pakai channel lain dulu.';
  return (
    <div className="jajar">
      <button
        type="button"
        className="btn kecil"
        disabled={tertutup}
        onClick={() => kerja.ketikUbahan({ id: c.id, teks: c.handle })}
      >
        Perbarui username
      </button>
      <button type="button" className="btn kecil" disabled={tertutup || dipakai} onClick={() => kerja.tanyaHapus(c)}>
        Hapus
      </button>
      {catatan && <small className="redup">{catatan}</small>}
    </div>
  );
}

function FormUsername({
  c,
  teks,
  kerja,
  idGalat,
}: {
  c: ChannelTiktok;
  teks: string;
  kerja: KerjaChannel;
  idGalat: string;
}) {
  // Any running task locks the form, but the button text changes only for this channel's own save.
  const { sibuk, galat } = kerja;
  // Keeps the browser from reloading the page; the new name is not passed along, because `kerja`
  // already has it from each keystroke.
  const kirim = (e: FormEvent) => {
    e.preventDefault();
    kerja.simpanUbahan();
  };
  return (
    <form className="tumpuk" onSubmit={kirim}>
      <div className="form-username">
        <input
          className="input"
          aria-label={`Username baru untuk @${c.handle}`}
          aria-invalid={galat !== '' || undefined}
          aria-describedby={galat ? idGalat : undefined}
          placeholder="username baru"
          autoComplete="off"
          autoCapitalize="none"
          spellCheck={false}
          // biome-ignore lint/a11y/noAutofocus: the streamer has just asked for this field.
          autoFocus
          value={teks}
          disabled={sibuk !== ''}
          onChange={(e) => kerja.ketikUbahan({ id: c.id, teks: e.target.value })}
        />
        <button type="submit" className="btn" disabled={sibuk !== ''}>
          {sibuk === `edit:${c.id}` ? 'Membaca…' : 'Simpan'}
        </button>
        <button type="button" className="btn polos" disabled={sibuk !== ''} onClick={() => kerja.ketikUbahan(null)}>
          Batal
        </button>
      </div>
      <small className="redup">Hanya untuk akun TikTok yang sama yang berganti username.</small>
    </form>
  );
}

export function DialogHapusChannel({ c, kerja }: { c: ChannelTiktok; kerja: KerjaChannel }) {
  const sibuk = kerja.sibuk !== '';
  // The dialog is shown as long as `kerja.dihapus` holds a channel, so handing over null closes
  // it.
  const tutup = () => kerja.tanyaHapus(null);
  // While a task runs, a request to close is ignored, so the dialog stays until the deletion has
  // ended.
  return (
    <Modal
      title={`Hapus @${c.handle} dari daftarmu?`}
      sub="Riwayat live dan laporannya tidak ikut terhapus. Kamu bisa menambah channel ini lagi nanti."
      width={420}
      onClose={() => sibuk || tutup()}
      footer={
        <>
          <button type="button" className="btn" disabled={sibuk} onClick={tutup}>
            Batal
          </button>
          <button
            type="button"
            className="btn utama"
            disabled={sibuk}
            aria-busy={kerja.sibuk === `hapus:${c.id}` || undefined}
            onClick={() => kerja.hapus(c)}
          >
            Hapus
          </button>
        </>
      }
    >
      <BarisChannel c={c} />
    </Modal>
  );
}

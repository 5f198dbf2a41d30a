/*
 * Holds the state of a manager for saved TikTok channels and runs the requests that add, choose,
 * rename and delete them. The four changes share one runner, which clears the last error, marks
 * the work as busy, awaits the request and then lets the caller adjust its own state. Toasts and
 * `onVerified` belong to the request step, so they still happen when the manager has left the
 * screen meanwhile, while its state is touched only if it is still mounted.
 */
import { useState } from 'react';
import { pesanGalat } from '../../inti/api';
import { tampilkanToast } from '../../inti/toko';
import type { ChannelTiktok } from '../../inti/toko/keadaan';
import { muatUlangAkun } from '../../sambungan/akun/catatan-akun';
import {
  hapusChannelTiktok,
  type JawabanChannel,
  perbaruiChannelTiktok,
  pilihChannelTiktok,
  tambahChannelTiktok,
} from '../../sambungan/akun/channel-tiktok';
import { pilihSapaan } from '../../teks/sapaan';
import { pakaiMasihTerpasang } from '../kait';
import { cekUsername, rapikanUsername, TEKS_USERNAME_SALAH } from './aturan';

/** What the manager waits for: adding a channel, or work on the channel with the id. */
export type TandaSibuk = '' | 'link' | `${'pilih' | 'edit' | 'hapus'}:${string}`;

/**
 * Adding hands on the answer of its request; choosing builds the second form from the channel that
 * was picked.
 */
export type JawabanVerifikasi = JawabanChannel | { verified: true; handle: string };

/** The four changes of the saved channels with their state. Each reports by a toast, or by `galat`. */
export function pakaiKerjaChannel(formTerbuka: boolean, onVerified?: (jawaban: JawabanVerifikasi) => void) {
  // `formTerbuka` counts only at the first drawing; later changes of the argument don't open or
  // close the form.
  const [terbuka, aturTerbuka] = useState(formTerbuka);
  const [username, aturUsername] = useState('');
  const [ubah, aturUbah] = useState<{ id: string; teks: string } | null>(null);
  const [dihapus, aturDihapus] = useState<ChannelTiktok | null>(null);
  const [sibuk, aturSibuk] = useState<TandaSibuk>('');
  const [galat, aturGalat] = useState('');
  const masihTerpasang = pakaiMasihTerpasang();

  /** `selesai` changes the manager's own state, for which it must still be on screen. */
  async function kerjakan(tanda: TandaSibuk, kerja: () => Promise<void>, selesai: () => void, gagal?: () => void) {
    aturGalat('');
    aturSibuk(tanda);
    try {
      await kerja();
      if (masihTerpasang()) selesai();
    } catch (sebab) {
      // A failure after the manager has gone is dropped without a message, because `galat` has no
      // place to appear any more.
      if (!masihTerpasang()) return;
      gagal?.();
      aturGalat(pesanGalat(sebab));
    } finally {
      // This also runs after the early return above, so it needs a check of its own.
      if (masihTerpasang()) aturSibuk('');
    }
  }

  function tambah() {
    const nama = rapikanUsername(username);
    if (!nama) {
      aturGalat(pilihSapaan('Tulis username TikTok Anda dulu.', 'Tulis username TikTok-mu dulu.'));
      return;
    }
    if (!cekUsername(nama)) return aturGalat(TEKS_USERNAME_SALAH);
    void kerjakan(
      'link',
      async () => {
        const jawaban = await tambahChannelTiktok(nama);
        // The channel is saved by now, so a failed reload of the account must not turn the success
        // into an error.
        await muatUlangAkun().catch(() => {});
        if (jawaban.channel?.belumTerbaca) {
          tampilkanToast(
            `@${nama} tersimpan. Profilnya belum bisa dibaca; datanya diambil saat live dimulai, jadi cek ejaan usernamenya.`,
          );
        } else {
          // `||` also replaces an empty handle, so the toast falls back to the typed name.
          const handle = jawaban.channel?.handle || nama;
          tampilkanToast(`Channel @${handle} tersimpan dan dipakai`, { maskot: 'jempol' });
        }
        onVerified?.(jawaban);
      },
      () => {
        aturUsername('');
        aturTerbuka(false);
      },
    );
  }

  function pakai({ id, handle }: ChannelTiktok) {
    void kerjakan(
      `pilih:${id}`,
      async () => {
        await pilihChannelTiktok(id);
        tampilkanToast(`Channel @${handle} dipakai`);
        onVerified?.({ verified: true, handle });
      },
      () => {},
    );
  }

  function simpanUbahan() {
    if (!ubah) return;
    // The id is taken before the request starts, so the edit stays tied to its channel even if
    // `ubah` changes meanwhile.
    const { id } = ubah;
    const nama = rapikanUsername(ubah.teks);
    if (!cekUsername(nama)) return aturGalat(TEKS_USERNAME_SALAH);
    void kerjakan(
      `edit:${id}`,
      async () => {
        const { channel } = await perbaruiChannelTiktok(id, nama);
        tampilkanToast(`Username diperbarui jadi @${channel?.handle || nama}`);
      },
      () => aturUbah(null),
    );
  }

  function hapus({ id, handle }: ChannelTiktok) {
    // Used for success and failure alike: the question closes either way, and an error then shows
    // through `galat`.
    const tutup = () => aturDihapus(null);
    void kerjakan(
      `hapus:${id}`,
      async () => {
        await hapusChannelTiktok(id);
        tampilkanToast(`@${handle} dihapus dari daftarmu`);
      },
      tutup,
      tutup,
    );
  }

  return {
    terbuka,
    username,
    ubah,
    dihapus,
    sibuk,
    galat,
    tambah,
    pakai,
    simpanUbahan,
    hapus,
    tanyaHapus: aturDihapus,
    // Typing, like opening the form or changing an edit, clears the error of the previous attempt.
    ketikUsername(teks: string) {
      aturUsername(teks);
      aturGalat('');
    },
    bukaForm(buka: boolean) {
      aturTerbuka(buka);
      aturGalat('');
    },
    ketikUbahan(baru: { id: string; teks: string } | null) {
      aturUbah(baru);
      aturGalat('');
    },
  };
}

export type KerjaChannel = ReturnType<typeof pakaiKerjaChannel>;

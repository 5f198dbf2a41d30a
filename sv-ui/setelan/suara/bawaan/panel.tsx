/*
 * Shows administrators which default sounds of a game are in force, what the draft would change,
 * and the latest log entries, with buttons to release, discard or take back. Its data comes in as
 * a prop; the client functions called here send the change and then reload the record. One busy
 * state covers the three tasks, so a second cannot be started from here while one runs.
 */
import { ambilMilik } from '../../../../sv-game/shared/bersih/saring';
import { Ikon } from '../../../icons';
import { TombolYakin } from '../../../kit';
import { BagianKartu } from '../../kartu';
import { pakaiKerja } from './kerja';
import { bedaDrafBawaan, buangDrafBawaan, type CatatanBawaan, rilisSuaraBawaan, tarikSuaraBawaan } from './klien';

/**
 * Keyed by the action name in the log; a name that is not listed here is shown as it came.
 */
const JENIS_LOG_SUARA_BAWAAN = {
  suara_draf: 'Draf',
  suara_rilis: 'Rilis',
  suara_tarik: 'Tarik kembali',
  suara_buang: 'Buang draf',
};
/**
 * Limits both the names of changed sounds and the rows of the log.
 */
const TAMPIL = 4;

/**
 * A missing time becomes NaN, hence an invalid date and an empty text, which the caller can filter
 * out. A time of 0 is still a valid date.
 */
function teksWaktuBawaan(waktu?: number): string {
  const kapan = new Date(waktu ?? Number.NaN);
  if (Number.isNaN(kapan.getTime())) return '';
  return kapan.toLocaleString('id-ID', { day: 'numeric', month: 'short', hour: '2-digit', minute: '2-digit' });
}

interface Props {
  game: string;
  data?: CatatanBawaan;
  namaKunci(kunci: string): string;
}

export function PanelSuaraBawaanAdmin({ game, data, namaKunci }: Props) {
  const [kerja, jalankan] = pakaiKerja<'rilis' | 'buang' | 'tarik'>();
  // Accounts without administrator data see nothing. The return must stay below the hook, which
  // React needs to run on every render.
  if (!data?.admin) return null;
  const { rilis } = data;
  const { draf, sebelumnya, riwayat = [] } = data.admin;
  // Without a release the draft is compared with an empty set, so each draft entry that has a file
  // counts as a change. Without a draft there are none, and the release button stays disabled.
  const beda = draf ? bedaDrafBawaan(rilis?.isi ?? {}, draf.isi) : [];
  // With six changes this gives four names and an ellipsis; the full number is shown separately.
  const nama = [...beda.slice(0, TAMPIL).map(namaKunci), ...(beda.length > TAMPIL ? ['…'] : [])].join(', ');
  // Falsy without a release, which the markup below takes as all accounts hearing the game's own
  // sounds.
  const berlaku = rilis && [
    `${Object.keys(rilis.isi).length} suara bawaan baru`,
    `rilis #${rilis.versi}`,
    teksWaktuBawaan(rilis.pada),
  ];

  // The count of game windows falls back to 0 when the answer leaves it out.
  async function riliskan() {
    const { jendela = 0 } = await rilisSuaraBawaan(game);
    return `Suara bawaan dirilis untuk semua akun (${jendela} jendela game langsung memakainya).`;
  }
  // The answer names the release now in force; if it names none, the game is back to its own
  // sounds.
  async function tarik() {
    const kini = (await tarikSuaraBawaan(game)).rilis;
    return kini ? `Kembali ke rilis #${kini.versi}.` : 'Kembali ke suara asli game.';
  }
  // Replaces the answer of the call with the text for the toast.
  const buang = () => buangDrafBawaan(game).then(() => 'Draf dibuang.');

  // Discarding needs only a draft, even one equal to the release, while releasing needs at least
  // one difference.
  return (
    <BagianKartu ikon="shield" judul="Suara bawaan untuk semua akun">
      <p className="sk-sub">
        Khusus admin. Ganti lewat tombol Bawaan di tiap suara, dengarkan di jendela game, lalu rilis. Pengguna yang
        sudah memilih suara sendiri tidak berubah.
      </p>
      <p className="sg-teks">
        <small>Berlaku sekarang</small>
        {berlaku ? berlaku.filter(Boolean).join(' · ') : 'Semua akun memakai suara asli game.'}
      </p>
      <p className="sg-teks">
        <small>Draf</small>
        {draf
          ? `${beda.length} perubahan: ${nama} · hanya terdengar di akun admin`
          : 'Belum ada. Pilih Bawaan pada suara di bawah.'}
      </p>
      <div className="sg-cip">
        <TombolYakin
          class="btn utama"
          disabled={!!kerja || beda.length === 0}
          confirmText="Klik lagi: berlaku untuk semua akun"
          onConfirm={() => void jalankan('rilis', riliskan)}
        >
          <Ikon name="upload" /> {kerja === 'rilis' ? 'Merilis…' : 'Rilis suara bawaan'}
        </TombolYakin>
        <TombolYakin
          class="btn"
          disabled={!!kerja || !draf}
          confirmText="Klik lagi: buang draf"
          onConfirm={() => void jalankan('buang', buang)}
        >
          <Ikon name="trash" /> Buang draf
        </TombolYakin>
        <TombolYakin
          class="btn"
          disabled={!!kerja || !rilis}
          confirmText={
            sebelumnya ? `Klik lagi: kembali ke rilis #${sebelumnya.versi}` : 'Klik lagi: kembali ke suara asli game'
          }
          onConfirm={() => void jalankan('tarik', tarik)}
        >
          <Ikon name="refresh" /> Tarik kembali
        </TombolYakin>
      </div>
      {riwayat.length > 0 && (
        <ul className="sg-hasil sk-sub">
          {riwayat.slice(0, TAMPIL).map(({ kapan, aksi, isi }) => (
            <li key={`${kapan} ${aksi} ${isi}`}>
              {teksWaktuBawaan(kapan)} · {ambilMilik(JENIS_LOG_SUARA_BAWAAN, aksi) ?? aksi} ·{' '}
              {isi.replace(/^[A-Za-z0-9]+(?= →)/, namaKunci)}
            </li>
          ))}
        </ul>
      )}
    </BagianKartu>
  );
}

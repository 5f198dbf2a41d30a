/*
 * Shows the ended lives of a chosen range with their totals and, in the wide layout, one live in
 * full beside them. `LayarRiwayat` holds the range and works out which live is marked, then hands
 * both down; `DaftarRiwayatLive` loads the lives, narrows them to the range and draws the rows.
 * Each row is a link, so choosing a live changes the route and not a state kept here.
 */
import '../catatan.css';
import './riwayat.css';
import { Ikon } from '../../../icons';
import { formatAngka } from '../../../inti/dasar/angka';
import { buatRuteHp } from '../../../inti/rute';
import { pakaiKeadaan } from '../../../inti/toko';
import type { BarisSesi } from '../../../inti/toko/keadaan';
import { pakaiMuatData } from '../../../inti/toko/muat-data';
import { LogoGameHp } from '../../../kit/gambar-game';
import { KartuHp, KepalaHp, KosongHp, MemuatHp } from '../../../kit/hp';
import { hurufBesarAwal, SPASI_TETAP } from '../../../kit/huruf';
import { muatDaftarSesi } from '../../../sambungan/live/riwayat';
import { cariGameSesi, hitungDurasiSesi } from '../../../sambungan/live/teks-sesi';
import { TEKS_HP } from '../../../teks/teks-hp';
import { GagalMuat } from '../gagal-muat';
import { PilihRentang, pakaiPilihanTersimpan } from '../pilihan';
import {
  labelRentang,
  pilihRentang,
  RENTANG_RIWAYAT,
  rekapSesi,
  riwayatTerpotong,
  saringSesiRentang,
  sesiAktifRiwayat,
} from '../rekap';
import { labelHari, teksLamaLive } from '../teks';
import { BarisUbin, UbinAngka } from '../ubin-angka';
import { RincianLive } from './rincian';

const GAMBAR_KOSONG = './hp/kosong-riwayat.webp';

/**
 * `aktif` only sets `aria-current`, which tells the row of the live shown beside the list from the
 * others.
 */
function BarisRiwayat({ r, aktif }: { r: BarisSesi; aktif: boolean }) {
  const game = cariGameSesi(r);
  const rinci = [
    hurufBesarAwal(labelHari(r.started_at)),
    teksLamaLive(hitungDurasiSesi(r)),
    `${formatAngka(r.gifts)}${SPASI_TETAP}gift`,
  ];
  return (
    <li>
      <a className="hp-baris" href={buatRuteHp('riwayat', r.id)} aria-current={aktif ? 'page' : undefined}>
        <LogoGameHp g={game} size={40} />
        <span className="hp-baris-teks">
          <b>{game.name}</b>
          <span className="hp-baris-isi">{rinci.join(' · ')}</span>
        </span>
        <Ikon name="kanan" size={16} class="hp-baris-panah" />
      </a>
    </li>
  );
}

export interface PropsDaftarRiwayatLive {
  rentang: string;
  setRentang: (rentang: string) => void;
  /** The range's label. */
  label: string;
  /** Id of the live that is shown beside the list, "" for none. */
  aktif: string;
}

/**
 * Works through its states in order: loading or failed, no ended live at all, then the totals with
 * either the rows or a hint that this range is empty.
 */
function DaftarRiwayatLive({ rentang, setRentang, label, aktif }: PropsDaftarRiwayatLive) {
  const { data, error, reload } = pakaiMuatData(() => muatDaftarSesi());
  // Data wins over an error: the failure screen with its retry appears only while there is nothing
  // to show.
  if (!data) return error ? <GagalMuat error={error} onUlang={reload} /> : <MemuatHp />;
  // Kept apart from the range, because both the check for an empty history and `riwayatTerpotong`
  // need the ended lives of all ranges. With 50 of them and the last begun 20 days ago, the note
  // on the limit appears for "30" but not for "7".
  const selesai = data.filter(({ status }) => status === 'ended');
  if (selesai.length === 0) {
    return <KosongHp gambar={GAMBAR_KOSONG} judul={TEKS_HP.riwayatKosong} isi={TEKS_HP.riwayatKosongIsi} />;
  }
  // With "semua" this keeps all of `selesai`, which is not empty here, so the button that switches
  // to "semua" cannot lead back to the empty hint.
  const tampil = saringSesiRentang(selesai, rentang);
  const { live, detik, gift } = rekapSesi(tampil);
  return (
    <>
      <BarisUbin label={TEKS_HP.riwayatRekap(label)}>
        <UbinAngka angka={formatAngka(live)} label={TEKS_HP.ubinLive} />
        <UbinAngka angka={teksLamaLive(detik)} label={TEKS_HP.ubinLamaLive} />
        <UbinAngka angka={formatAngka(gift)} label={TEKS_HP.ubinGiftMasuk} />
      </BarisUbin>
      {tampil.length > 0 ? (
        <KartuHp judul={TEKS_HP.riwayatDaftar(label)}>
          <ul className="hp-daftar lap-riwayat">
            {tampil.map((r) => (
              <BarisRiwayat key={r.id} r={r} aktif={String(r.id) === aktif} />
            ))}
          </ul>
        </KartuHp>
      ) : (
        <KosongHp pose="tidur" judul={TEKS_HP.riwayatRentangKosong(label)}>
          <button type="button" className="btn kecil" onClick={() => setRentang('semua')}>
            {TEKS_HP.riwayatLihatSemua}
          </button>
        </KosongHp>
      )}
      {riwayatTerpotong(selesai, rentang) && <small className="lap-catatan">{TEKS_HP.riwayatBatas}</small>}
    </>
  );
}

export interface PropsLayarRiwayat {
  /** The live whose detail stands beside the list. */
  id?: string;
  /**
   * Without it only the list is drawn, and `id` has no effect.
   */
  duaPanel?: boolean;
}

export function LayarRiwayat({ id = '', duaPanel = false }: PropsLayarRiwayat) {
  const [tersimpan, setRentang] = pakaiPilihanTersimpan('hpRiwayatRentang');
  // A stored value that this screen does not offer, such as "90", becomes "7", so the picker, the
  // filter and the label agree on one range.
  const rentang = pilihRentang(tersimpan, RENTANG_RIWAYAT);
  const baris = pakaiKeadaan(({ sessionRows }) => sessionRows);
  // The rows come from the shared state, not from the list's own load, and may not be there yet.
  // The result is then the route's id, or "" when the route has none. An id from the route wins
  // even if its live lies outside the range.
  const aktif = duaPanel ? sesiAktifRiwayat(baris ?? [], rentang, id) : '';
  const isi = (
    <>
      <PilihRentang pilihan={RENTANG_RIWAYAT} nilai={rentang} onPilih={setRentang} />
      <DaftarRiwayatLive {...{ rentang, setRentang, aktif }} label={labelRentang(rentang, RENTANG_RIWAYAT)} />
    </>
  );
  const kepala = <KepalaHp judul={TEKS_HP.riwayatJudul} />;
  if (!duaPanel) {
    return (
      <>
        {kepala}
        <main className="hp-isi">{isi}</main>
      </>
    );
  }
  // The key on `RincianLive` makes React mount it anew for another live, so nothing held for the
  // previous one carries over. An empty `aktif` shows the prompt to choose a live instead.
  return (
    <>
      {kepala}
      <main className="hp-dua">
        <section aria-label={TEKS_HP.riwayatJudul}>
          <div className="hp-isi">{isi}</div>
        </section>
        <section aria-label={TEKS_HP.rincianJudul}>
          <div className="hp-isi lap-rincian">
            {aktif ? (
              <RincianLive key={aktif} id={aktif} />
            ) : (
              <KosongHp gambar={GAMBAR_KOSONG} judul={TEKS_HP.rincianPilih} />
            )}
          </div>
        </section>
      </main>
    </>
  );
}

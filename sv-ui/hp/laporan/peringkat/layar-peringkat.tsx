/*
 * Shows the leaderboard of gifters for a chosen range and game. `LayarPeringkat` holds the
 * remembered choices and turns them into a source, whose path is both the address to load and the
 * key of the board. `PapanPeringkat` loads it, reads the rows and gives each a display name before
 * anything is drawn. The first three go to the podium and the others to a plain list. Coin amounts
 * are left out as long as `cekSesiJalan` reports a live.
 */
import '../catatan.css';
import '../daftar-gifter.css';
import './peringkat.css';
import { Ikon } from '../../../icons';
import { panggilApi } from '../../../inti/api';
import { formatAngka } from '../../../inti/dasar/angka';
import { buatRuteHp } from '../../../inti/rute';
import { pakaiKeadaan } from '../../../inti/toko';
import { pakaiMuatData } from '../../../inti/toko/muat-data';
import {
  AvatarHurufHp,
  KartuHp,
  KepalaHp,
  KosongHp,
  MemuatHp,
  NamaPenontonHp,
  PilHp,
  pakaiSamarNama,
  SakelarSamarNama,
} from '../../../kit/hp';
import { TEKS_HP } from '../../../teks/teks-hp';
import { cekSesiJalan } from '../../host/live-ponsel';
import { pakaiTata } from '../../host/tata-letak';
import { GagalMuat } from '../gagal-muat';
import { CipGame, PilihRentang, pakaiPilihanGame, pakaiPilihanTersimpan } from '../pilihan';
import {
  type BarisPapan,
  barisPeringkat,
  keteranganPeringkat,
  labelRentang,
  pilihRentang,
  RENTANG_PERINGKAT,
  type SumberPeringkat,
  sumberPeringkat,
} from '../rekap';
import { kataModerasi, type NamaTampil, namaDisembunyikanPapan, namaTampilPenonton } from '../samaran';
import { hurufAwalNama } from '../teks';

/**
 * `tampil` is the name after masking. The row components draw names and initials from it alone;
 * the raw `nama` and `handle` serve as React keys and must not reach the screen.
 */
type BarisTampil = BarisPapan & { tampil: NamaTampil };

export interface PropsKolomPodium {
  x: BarisTampil;
  no: number;
  /** Viewers may see the screen: no amounts. */
  tanpaKoin: boolean;
}

/**
 * One place on the podium; the first gets the crown, a larger avatar and stronger colours. The
 * visible number is hidden from screen readers, which get the words 'Peringkat 1' instead.
 */
function KolomPodium({ x, no, tanpaKoin }: PropsKolomPodium) {
  // A level such as 'Lv 3' or a count such as '1.200 gift'; an empty text draws no pill. It stays
  // visible even when coins are hidden.
  const keterangan = keteranganPeringkat(x);
  return (
    <li className={`lap-podium-${no}`}>
      {no === 1 && <Ikon name="mahkota" size={22} />}
      <AvatarHurufHp
        huruf={hurufAwalNama(x.tampil.nama)}
        disembunyikan={x.tampil.disembunyikan}
        nada={no === 1 ? 'emas' : 'redup'}
        ukuran={no === 1 ? 54 : 44}
      />
      <NamaPenontonHp {...x.tampil} />
      {!tanpaKoin && (
        <span className="angka">
          {formatAngka(x.koin)} <small className="redup">koin</small>
        </span>
      )}
      {keterangan && <PilHp nada={no === 1 ? 'ok' : 'redup'}>{keterangan}</PilHp>}
      <span className="lap-alas angka" aria-hidden="true">
        {no}
      </span>
      <span className="sr-only">Peringkat {no}</span>
    </li>
  );
}

/**
 * A place from the fourth on, with the same masking and the same rule for coins as the podium.
 */
const BarisBawah = ({ x, no, tanpaKoin }: PropsKolomPodium) => {
  const keterangan = keteranganPeringkat(x);
  return (
    <li>
      <span className="lap-no angka">{no}</span>
      <AvatarHurufHp huruf={hurufAwalNama(x.tampil.nama)} disembunyikan={x.tampil.disembunyikan} />
      <NamaPenontonHp {...x.tampil} />
      {keterangan && <PilHp>{keterangan}</PilHp>}
      {!tanpaKoin && (
        <span className="angka ujung">
          {formatAngka(x.koin)}
          <span className="sr-only"> koin</span>
        </span>
      )}
    </li>
  );
};

interface PropsPapan {
  sumber: SumberPeringkat;
  /** Id and name of the chosen game, "" for all. */
  game: string;
  namaGame: string;
  rentang: string;
  samar: boolean;
}

/** The board of one range and game: made anew for each, so that no other one's reply can appear in it. */
function PapanPeringkat({ sumber, game, namaGame, rentang, samar }: PropsPapan) {
  // The request is tied to the path given at mount, which holds because the parent uses that path
  // as key.
  const { data, error, loading, reload } = pakaiMuatData(() => panggilApi(sumber.path));
  // Read from the store, so a change to the word list, the look or the running live redraws the
  // board without another request.
  const { words, look, tanpaKoin } = pakaiKeadaan((keadaan) => ({
    words: kataModerasi(keadaan.docs),
    look: keadaan.look,
    tanpaKoin: cekSesiJalan(keadaan),
  }));
  // The error shows only while no request is running, so a retry goes back to the loading state.
  // Once there is data the board is drawn whatever `error` says.
  if (!data) return error && !loading ? <GagalMuat error={error} onUlang={reload} /> : <MemuatHp />;
  const opsi = { samar, words, sembunyi: namaDisembunyikanPapan(look, game) };
  // `jenis` must belong to the same source as the path, since the two replies differ: one lists
  // its rows under `daftar`, the other under `topGifters`.
  const baris = barisPeringkat(data, sumber.jenis).map((x) => ({ ...x, tampil: namaTampilPenonton(x, opsi) }));
  if (baris.length === 0) {
    return <KosongHp pose="ide" judul={TEKS_HP.peringkatKosong(rentang, namaGame)} isi={TEKS_HP.peringkatKosongIsi} />;
  }
  // With five rows the podium takes 1 to 3 and the list 4 and 5. `slice(3)`, `start={4}` and `i +
  // 4` depend on each other and must change together. With three rows or fewer there is no second
  // list.
  return (
    <>
      <ol className="hp-daftar lap-podium" aria-label={TEKS_HP.peringkatTigaBesar}>
        {baris.slice(0, 3).map((x, i) => (
          <KolomPodium key={`${x.handle} ${x.nama}`} x={x} no={i + 1} tanpaKoin={tanpaKoin} />
        ))}
      </ol>
      {baris.length > 3 && (
        <ol className="hp-kartu hp-daftar lap-gifter" start={4} aria-label={TEKS_HP.peringkatDaftar}>
          {baris.slice(3).map((x, i) => (
            <BarisBawah key={`${x.handle} ${x.nama}`} x={x} no={i + 4} tanpaKoin={tanpaKoin} />
          ))}
        </ol>
      )}
      {sumber.sembilanPuluh && <small className="lap-catatan">{TEKS_HP.peringkat90}</small>}
    </>
  );
}

export function LayarPeringkat() {
  // Only the phone layout gets a back link to the start screen.
  const hp = pakaiTata() === 'hp';
  const [tersimpan, aturRentang] = pakaiPilihanTersimpan('hpPeringkatRentang');
  // Storage may hold any text, also '' on first use, so it is checked against the offered ranges
  // before it is used.
  const rentang = pilihRentang(tersimpan, RENTANG_PERINGKAT);
  const pilihan = pakaiPilihanGame('hpPeringkatGame');
  const [samar, aturSamar] = pakaiSamarNama();
  // 'semua' with the game 'tangga' gives `/v1/games/tangga/penonton?n=10`; without a game it gives
  // `/v1/stats?days=90`, and the board adds the note about 90 days.
  const sumber = sumberPeringkat(rentang, pilihan.id);
  return (
    <>
      <KepalaHp judul={TEKS_HP.peringkatJudul} kembali={hp ? buatRuteHp('beranda') : undefined} />
      <main className="hp-isi">
        <div className="hp-segmen" role="tablist" aria-label={TEKS_HP.peringkatJenis}>
          <button type="button" role="tab" aria-selected="true">
            {TEKS_HP.peringkatGifter}
          </button>
          <button type="button" role="tab" aria-selected="false" disabled>
            {TEKS_HP.peringkatStreamer} <PilHp>{TEKS_HP.segera}</PilHp>
          </button>
        </div>
        <PilihRentang pilihan={RENTANG_PERINGKAT} nilai={rentang} onPilih={aturRentang} kecil />
        <CipGame {...pilihan} />
        <PapanPeringkat
          key={sumber.path}
          sumber={sumber}
          game={pilihan.id}
          namaGame={pilihan.game?.name ?? ''}
          rentang={labelRentang(rentang, RENTANG_PERINGKAT)}
          samar={samar}
        />
        <KartuHp kelas="lap-samar">
          <SakelarSamarNama on={samar} onChange={aturSamar} isi={TEKS_HP.peringkatPrivasi} />
        </KartuHp>
      </main>
    </>
  );
}

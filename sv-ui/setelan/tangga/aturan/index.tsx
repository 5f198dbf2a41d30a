/*
 * Builds the rules page of the tangga game out of one card per topic. The version is read once
 * from the stored settings and handed down as a flag, while the frame passes the document to a
 * render function that spreads it over the sections. Sections that depend on tiers or version get
 * the whole document and the flag; the others get the rules alone. The viewer section appears in
 * melayang alone. Many help texts have current rule values worked into them, so they change when a
 * rule does.
 */
import './aturan.css';
import { ATURAN_TANGGA_BAWAAN, type AturanTangga, setelanTanggaBawaan } from '../../../../sv-game/shared/tangga';
import { formatAngka, formatDesimal } from '../../../inti/dasar/angka';
import { Catatan } from '../../../kit';
import { pilihSapaan } from '../../../teks/sapaan';
import { BingkaiAturan, ikatAturan } from '../../aturan';
import { LATAR_JENDELA_GAME } from '../../jendela/umum';
import { BagianKartu, GridAngka, GridSaklar, PilihanKartu, SaklarKartu } from '../../kartu';
import type { PropsGame } from '../../rute/halaman';
import { pakaiSetelanGame } from '../../toko';
import { tingkatKlasik, tingkatMelayangDok } from '../tingkat';
import { pakaiVersiTangga } from '../versi';
import { AngkaTangga, foto, fotoAksi, type PropsBagianAturan } from './bersama';
import { BagianDorongan } from './dorongan';
import { BagianPenontonTangga } from './penonton';

/**
 * Both paths are plain line segments in a 120 by 90 box. The zigzag swings between x 32 and 84 and
 * rises 12 units per segment, from y 78 to 18. The straight one runs from 24,78 to the same end at
 * 84,18, where the circle marks the top; moving that end means moving the circle too. The drawing
 * is hidden from screen readers because the card carries the name as text.
 */
const GambarBentukMenara = ({ zigzag }: { zigzag?: boolean }) => (
  <svg className="sk-gambar tg-bentuk" viewBox="0 0 120 90" aria-hidden="true">
    <rect width="120" height="90" rx="8" />
    <path d={zigzag ? 'M32 78 84 66 32 54 84 42 32 30 84 18' : 'M24 78 84 18'} />
    <circle cx="84" cy="18" r="6" />
  </svg>
);

function BagianMenara({ d, melayang }: PropsBagianAturan) {
  const { aturan } = d;
  // Takes the top tier of the current version as the example for the help text, which says that a
  // gift's steps stay the same when the peak is moved. In melayang its price is the one on the
  // board. The classic table wants a rate, but that affects the durations, which are not used
  // here.
  const [terbesar] = (melayang ? tingkatMelayangDok(d) : tingkatKlasik(aturan.lajuMaks)).slice(-1);
  return (
    <BagianKartu
      gambar={foto('memanjat')}
      judul="Menara"
      info="Yang menyangkut awal ronde berlaku di ronde berikutnya."
    >
      <PilihanKartu
        {...ikatAturan(aturan, 'tangga').pilihan('bentuk')}
        label="Bentuk menara"
        pilihan={[
          { id: 'zigzag', nama: 'Bolak-balik', sub: 'Berbelok tiap lantai', gambar: <GambarBentukMenara zigzag /> },
          { id: 'lurus', nama: 'Lurus', sub: 'Satu tangga panjang', gambar: <GambarBentukMenara /> },
        ]}
      />
      <GridAngka>
        <AngkaTangga
          aturan={aturan}
          kunci="puncak"
          ikon="flag"
          nama="Tangga puncak"
          satuan="tangga"
          step={100}
          ket={`Host mulai di tangga 1 dan memanjat ke tangga ${formatAngka(aturan.puncak)}. Nilai aksi tidak ikut berubah (gift ${formatAngka(terbesar.koin)} koin tetap +${formatAngka(terbesar.tangga)} tangga).`}
        />
      </GridAngka>
    </BagianKartu>
  );
}

/** Seconds: the last numbers are slow, the others take one each. */
function totalHitungMundur({ hitung, lambatAkhir, detikLambat }: AturanTangga): number {
  // The slow numbers are part of the countdown, so there cannot be more of them than it has. With
  // hitung 3 and lambatAkhir 5, three are slow; without the limit the next line would count minus
  // two normal seconds.
  const lambat = Math.min(lambatAkhir, hitung);
  // With hitung 10, lambatAkhir 3 and detikLambat 1.5 this gives 7 + 4.5 = 11.5 seconds. With
  // lambatAkhir 0 the total equals hitung.
  return hitung - lambat + lambat * detikLambat;
}

function BagianPuncak({ aturan }: { aturan: AturanTangga }) {
  // One sentence serves both the card's info and the help of the countdown field, so the two
  // totals agree. It depends on three rules, and a change to any of the three fields of this card
  // moves it.
  const total = `Total ±${formatDesimal(totalHitungMundur(aturan))} detik.`;
  return (
    <BagianKartu
      gambar={foto('menang')}
      judul="Puncak & hitung mundur"
      info={`Selama host di puncak, hitungan berjalan dari ${aturan.hitung}. Habis = MENANG (WIN +1). Turun dari puncak = BATAL, naik lagi = mulai lagi. ${total}`}
    >
      <GridAngka>
        <AngkaTangga
          aturan={aturan}
          kunci="hitung"
          ikon="clock"
          nama="Hitung mundur"
          satuan="angka"
          ket={`Hitungan di puncak dari ${aturan.hitung}. ${total}`}
        />
        <AngkaTangga
          aturan={aturan}
          kunci="lambatAkhir"
          nama="Angka melambat"
          satuan="angka"
          ket="Angka-angka terakhir berjalan lebih lambat supaya menegangkan. 0 = tidak ada yang melambat."
        />
        <AngkaTangga
          aturan={aturan}
          kunci="detikLambat"
          ikon="clock"
          nama="Lama angka lambat"
          satuan="dtk"
          step={0.1}
          ket="Lama satu angka lambat (detik). Angka lain 1 detik."
        />
      </GridAngka>
    </BagianKartu>
  );
}

/**
 * Needs the rules alone, as its texts are the same in both versions. The help text puts its own
 * minus sign before bawah: a value of 50 reads as −50, so the rule has to stay a positive count of
 * steps.
 */
const BagianTembok = ({ aturan }: { aturan: AturanTangga }) => (
  <BagianKartu
    gambar={foto('jebol')}
    judul="Tembok & zona minus"
    info="Tembok dibangun ulang tiap ronde baru. Ronde baru selalu mulai dari tangga 1."
  >
    <GridAngka>
      <AngkaTangga
        aturan={aturan}
        kunci="hpTembok"
        ikon="shield"
        nama="Kekuatan tembok"
        satuan="HP"
        step={50}
        ket="Di bawah tangga 1 ada Tembok 1. Tiap tangga dorongan TURUN yang menghantam tembok = 1 HP. Dorongan NAIK tidak memperbaiki tembok."
      />
      <AngkaTangga
        aturan={aturan}
        kunci="bawah"
        gambar={foto('jebol')}
        nama="Zona minus"
        satuan="tangga"
        step={10}
        ket={`Tembok 1 jebol: host jatuh ke tangga minus sampai −${formatAngka(aturan.bawah)}, lalu Tembok 2. Tembok 2 jebol = KALAH (WIN −1, boleh minus).`}
      />
    </GridAngka>
  </BagianKartu>
);

function BagianHost({ d: { aturan }, melayang }: PropsBagianAturan) {
  // The switch helper takes the name of a rule and returns the props that tie a card to it, so the
  // string must be the exact key in the rules.
  const { saklar } = ikatAturan(aturan, 'tangga');
  // The classic version has no info text here, hence the empty string. The warning below the
  // switches follows the rule itself and shows for as long as bantuJalan is on, in either version.
  return (
    <BagianKartu
      gambar={foto('memanjat')}
      judul="Host"
      info={melayang ? 'Host tetap main di tengah dorongan dan MENGUASAI: D / Spasi = +1 tangga tiap lompatan.' : ''}
    >
      <GridSaklar lebar={200}>
        <SaklarKartu
          {...saklar('dOtomatis')}
          nama="D ditahan = naik"
          gambar={LATAR_JENDELA_GAME.tangga.tegak}
          ket="Menahan D / → atau tombol MAJU di ujung anak tangga membuat host naik pelan (±1,7 tangga/detik). Spasi tetap lebih cepat."
        />
        <SaklarKartu
          {...saklar('bantuJalan')}
          nama="Bantu jalan"
          gambar={fotoAksi('naik1')}
          contain
          ket={pilihSapaan(
            'Host berjalan & melompat otomatis, hanya di jendela game PC: saat live dari HP Anda memanjat sendiri. Anda tetap wajib memainkan dan mengawasi game selama live: live yang hanya berjalan sendiri tanpa host bisa melanggar aturan platform.',
          )}
        />
      </GridSaklar>
      {aturan.bantuJalan && (
        <Catatan tone="warn">
          Bantu jalan menyala di jendela game PC; live dari HP tidak memakainya. Tetap di depan layar, mainkan, dan
          tanggapi penonton.
        </Catatan>
      )}
    </BagianKartu>
  );
}

/**
 * The keys are the values of aturan.versi, which BagianRonde uses to pick a text, so a further
 * version needs an entry here. The two differ in that MENGUASAI and the podium exist in melayang
 * alone.
 */
const KET_PERAYAAN = {
  melayang:
    'Dorongan & jam MENGUASAI berhenti sebentar, PODIUM 3 BESAR tampil, lalu ronde baru mulai dari tangga 1. Sisa dorongan & MENGUASAI yang belum habis LANJUT ke ronde baru (tidak ada gift yang hilang).',
  lama: 'Dorongan berhenti sebentar, lalu ronde baru mulai dari tangga 1. Sisa dorongan yang belum habis LANJUT ke ronde baru (tidak ada gift yang hilang).',
};

/**
 * Chooses its text by the version in the document it is given and so needs no melayang flag,
 * unlike the sections above.
 */
const BagianRonde = ({ aturan }: { aturan: AturanTangga }) => (
  <BagianKartu gambar={foto('splash')} judul="Ronde & WIN">
    <GridAngka>
      <AngkaTangga
        aturan={aturan}
        kunci="targetWin"
        ikon="trophy"
        nama="Target WIN"
        ket={pilihSapaan(
          'Patokan Anda untuk live ini; tampil di kartu WIN halaman Jendela game.',
          'Patokan kamu untuk live ini. Di PC tampil di kartu WIN halaman Jendela game.',
        )}
      />
      <AngkaTangga
        aturan={aturan}
        kunci="jedaHasil"
        gambar={foto('menang')}
        nama="Perayaan MENANG / KALAH"
        satuan="dtk"
        ket={KET_PERAYAAN[aturan.versi]}
      />
    </GridAngka>
  </BagianKartu>
);

export function HalamanAturanTangga({ game }: PropsGame) {
  // Read from the store rather than from the document in the render function below, because the
  // frame's own likeTiap prop already depends on the version.
  const melayang = pakaiVersiTangga(pakaiSetelanGame('tangga').data);
  // Melayang passes the built-in number of likes per join setting to the frame, taken from the
  // default document and not from the user's. The classic version passes undefined.
  return (
    <BingkaiAturan
      id="tangga"
      game={game}
      bawaan={ATURAN_TANGGA_BAWAAN}
      kecuali={['suara', 'versi']}
      likeTiap={melayang ? setelanTanggaBawaan().join.likeTiap : undefined}
      statusSimpan
    >
      {(d) => (
        <>
          <BagianMenara d={d} melayang={melayang} />
          <BagianPuncak aturan={d.aturan} />
          <BagianTembok aturan={d.aturan} />
          <BagianDorongan d={d} melayang={melayang} />
          <BagianHost d={d} melayang={melayang} />
          {melayang && <BagianPenontonTangga d={d} />}
          <BagianRonde aturan={d.aturan} />
        </>
      )}
    </BingkaiAturan>
  );
}

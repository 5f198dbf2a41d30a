/*
 * Draws the page where the streamer opens the menara game, connects it to the live and sets its
 * rules. The settings come from one hook; until they arrive the editing cards give way to a
 * placeholder, while the tier table and the how-to-play list already show the defaults. Two cards
 * edit the same document: one the rules, the other the free triggers plus two numbers that belong
 * to the rules. Texts that mention prices or steps are worked out from the current document, so
 * they move with each edit.
 */
import {
  ATURAN_BAWAAN_M,
  JENIS,
  type JenisGratisM,
  koinSinemaM,
  NAMA,
  RENTANG_ATURAN_M,
  setelanBawaanM,
  tanggaKoinMn,
} from '../../../../sv-game/shared/menara';
import { GAME_ROBLOX } from '../../../../sv-game/shared/roblox';
import { formatAngka } from '../../../inti/dasar/angka';
import { samaIsi } from '../../../inti/dasar/banding';
import { pakaiKeadaan } from '../../../inti/toko';
import { KepalaHalaman, PilStatus, Sakelar, Segmen } from '../../../kit';
import { pilihSapaan } from '../../../teks/sapaan';
import {
  ChipTim,
  GambarKekuatanKoin,
  GambarPindahTim,
  GambarPodiumTim,
  GambarSisaTerbawa,
  IsianTim,
  KartuTim,
  teksContohKoin,
} from '../../aturan';
import { teksPemicuMati } from '../../hp/model-gratis';
import { BagianKartu, IkonBesar } from '../../kartu';
import type { PropsGame } from '../../rute/halaman';
import { cekKesiapanLive, ringkasKesiapan } from '../../siap/kesiapan-game';
import { Baris, BarisAngka, BarisStatusSimpan, BelumAda, KartuCaraMain, Keterangan, TombolBawaan } from '../bagian';
import { HeroGameRoblox } from '../buka/hero';
import { KartuSambungRoblox } from '../buka/sambung';
import { ikatBagian } from '../ikat';
import { pakaiSambunganRoblox } from '../sambungan';
import { ikatPemicu, type PropsMenara, pakaiSetelanMenara, TabelKoinMenara } from './bersama';
import { daftarCaraMainMenara, kakiTabelTingkat, teksSinematikMenara } from './teks';

/**
 * Shows what cekKesiapanLive reports for menara, with its summary in the corner. An item's link
 * appears just while the item is not ready and has an action to offer. The ready state is repeated
 * as hidden text, so that it also reaches a screen reader.
 */
function KartuSiapLiveMenara() {
  // Called for its effect alone, as the result is dropped. Being a hook, it has to run on every
  // render, ahead of any return.
  pakaiSambunganRoblox();
  // The list reads all over the store.
  const daftar = cekKesiapanLive(pakaiKeadaan(), 'menara');
  return (
    <BagianKartu ikon="live" judul="Siap live?" kanan={<small className="redup">{ringkasKesiapan(daftar)}</small>}>
      <ul className="mn-siap">
        {daftar.items.map(({ key, ok, label, note, action }) => (
          <li key={key} className="jajar">
            <PilStatus ok={ok} text={label} />
            <span className="sr-only">{ok ? 'siap' : 'belum siap'}</span>
            <span className="redup">{note}</span>
            {!ok && action && (
              <a className="btn-tautan" href={action.to}>
                {action.label}
              </a>
            )}
          </li>
        ))}
      </ul>
    </BagianKartu>
  );
}

/**
 * Stored value first, button label second. The values are also the keys of teksSinematikMenara,
 * and 'mati' is what other code compares with to hide camera moments, so they cannot be renamed
 * here alone. The const assertion keeps them literal types instead of plain strings.
 */
const SINEMATIK = [
  ['penuh', 'Penuh'],
  ['singkat', 'Singkat'],
  ['mati', 'Mati'],
] as const;

/**
 * Edits the aturan part of the settings. The reset button shows up once the rules differ from the
 * defaults, and it writes the whole default set. That includes tanggaKoin and likeMaksDtk, whose
 * fields sit in the audience card: changing one there makes the button appear here, and pressing
 * it puts them back too.
 */
function KartuAturanMenara(props: PropsMenara) {
  const { aturan, papan } = props.data;
  // Each helper takes a field name of aturan and returns the props for one kind of control, spread
  // onto it below; tulis writes fields directly. The ranges for the numbers come from
  // RENTANG_ATURAN_M and are not repeated at the controls.
  const { angka, saklar, pilihan, tulis } = ikatBagian(props, 'aturan', RENTANG_ATURAN_M);
  // The threshold is read from the board, so it follows the streamer's prices: with 120 coins at
  // the first cinematic tier the title says 120. The same text names the row and labels its
  // buttons.
  const judulSinematik = `Sinematik gift ${formatAngka(koinSinemaM(papan))} koin ke atas`;
  return (
    <BagianKartu
      ikon="sliders"
      judul="Aturan main"
      kanan={
        !samaIsi(aturan, ATURAN_BAWAAN_M) && <TombolBawaan apa="aturan" onConfirm={() => tulis(ATURAN_BAWAAN_M)} />
      }
    >
      <Keterangan teks="Berlaku juga saat live. Puncak 1.000 tangga dan zona minus −1.000 tetap; HP tembok dipakai mulai ronde berikutnya." />
      <div>
        <Baris judul={judulSinematik} ket={teksSinematikMenara(papan)[aturan.sinematik]}>
          <Segmen label={judulSinematik} options={SINEMATIK} {...pilihan('sinematik')} />
        </Baris>
        <BarisAngka
          judul="HP tembok"
          ket="Tembok 1 di bawah tangga 1 dan Tembok 2 di tangga −1.000. Kelebihan dorongan TURUN mengikis 1 tangga = 1 HP. Tembok 2 jebol = WIN −1."
          belakang="HP"
          {...angka('hpTembok')}
        />
        <BarisAngka
          judul="Hitung mundur di puncak"
          ket="Bertahan di tangga 1.000 sampai hitungan habis = WIN +1. Turun sedikit saja = BATAL, kembali ke puncak mulai lagi dari awal."
          label="Hitung mundur"
          belakang="angka"
          {...angka('hitung')}
        />
        <BarisAngka
          judul="Angka terakhir melambat"
          ket="Beberapa angka terakhir berjalan 1,6 detik supaya lebih tegang. 0 = semua 1 detik."
          label="Angka melambat"
          belakang="angka"
          {...angka('lambatAkhir')}
        />
        <Baris
          judul="Tahan D = lompat sendiri"
          ket="Menahan D / → di ujung batu melompat ke batu berikutnya sendiri (lebih pelan dari menekan Spasi)."
        >
          <Sakelar label="Tahan D lompat sendiri" {...saklar('dOtomatis')} />
        </Baris>
        <Baris
          judul="Bantu jalan"
          ket="Avatar Anda berjalan dan melompat otomatis. Anda tetap harus bermain dan mengawasi live; live tanpa interaksi host bisa dianggap pasif."
        >
          <Sakelar label="Bantu jalan" {...saklar('bantuJalan')} />
        </Baris>
      </div>
    </BagianKartu>
  );
}

/**
 * Only warna follows the game's table; tokoh and teks are fixed here and have to be adjusted by
 * hand if the team's colour changes there.
 */
const NAIK = { nama: JENIS.naik.judul, warna: JENIS.naik.warna, tokoh: '#6fe3d5', teks: '#6fe3d5' };
/**
 * Unlike the other team's, the text colour here is a lighter shade than the figure's.
 */
const TURUN = { nama: JENIS.turun.judul, warna: JENIS.turun.warna, tokoh: '#c492f0', teks: '#d2a8f5' };
/**
 * The team pictures know the sides as a and b: a is NAIK, b is TURUN. Swapping them would draw
 * each team in the other's colours.
 */
const WARNA = { a: NAIK.warna, b: TURUN.warna, tokohA: NAIK.tokoh, tokohB: TURUN.tokoh };

/**
 * Works on two parts of the document at once. Trigger amounts go to gratis through ikatPemicu,
 * while the like limit and the steps per coin go to aturan. The like card mixes the two: tiap and
 * tangga belong to the trigger, likeMaksDtk to the rules. Whether a follow counts once and how
 * long a share must wait are just told in the texts, not edited here.
 */
function KartuPenontonMenara(props: PropsMenara) {
  const { gratis, aturan } = props.data;
  const { like, follow, share } = gratis;
  // Same section and ranges as in the rules card, so an edit here shows up there in the comparison
  // with the defaults.
  const { angka } = ikatBagian(props, 'aturan', RENTANG_ATURAN_M);
  // Groups thousands the Indonesian way: 3000 becomes "3.000 tangga".
  const tangga = (n: number) => `${formatAngka(n)} tangga`;
  // The result is glued straight onto the end of a sentence, so any space before it has to come
  // from teksPemicuMati itself.
  const mati = (jenis: JenisGratisM) => teksPemicuMati(jenis, gratis[jenis].on);
  // Called as a plain function, not used as a component. A component defined in here would be a
  // new type on every render, and React would remount the input and drop the focus while typing.
  const isianTangga = (jenis: JenisGratisM, label: string) => (
    <IsianTim label={label} satuan="tangga" lebar={138} {...ikatPemicu(props, jenis).angka('tangga')} />
  );
  // The coin card hands teksContohKoin a function over the current rules, so its examples use the
  // same formula as the tier table: 150 coins are 3.000 steps at the defaults.
  return (
    <BagianKartu ikon="users" judul="Penonton, tim & podium">
      <div className="kt-kisi">
        <KartuTim
          gambar={<GambarPindahTim {...WARNA} />}
          judul="Pindah tim kapan saja"
          teks="Komentar kata tim atau gift kolom tim lawan. Tanpa kunci, tanpa jeda."
        >
          <ChipTim tim={NAIK}>“{gratis.kataNaik}”</ChipTim>⇄<ChipTim tim={TURUN}>“{gratis.kataTurun}”</ChipTim>
        </KartuTim>
        <KartuTim
          gambar={<IkonBesar nama="suka" />}
          judul="Like"
          teks={`${formatAngka(like.tiap)} like = ${tangga(like.tangga)}. Batas banjir like dihitung per tim per detik. Tidak pernah memicu momen kamera.${mati('like')}`}
        >
          <IsianTim
            label="Like per dorongan"
            satuan="like ="
            lebar={118}
            {...ikatPemicu(props, 'like').angka('tiap')}
          />
          {isianTangga('like', 'Tangga per dorongan like')}
          <IsianTim
            label="Batas dorongan like per tim per detik"
            satuan="/ dtk"
            lebar={118}
            {...angka('likeMaksDtk')}
          />
        </KartuTim>
        <KartuTim
          gambar={<IkonBesar nama="ikuti" />}
          judul="Follow"
          teks={`Tiap follow = ${tangga(follow.tangga)}${follow.sekali ? ', sekali per penonton' : ''}.${mati('follow')}`}
        >
          {isianTangga('follow', 'Tangga tiap follow')}
        </KartuTim>
        <KartuTim
          gambar={<IkonBesar nama="bagikan-live" />}
          judul="Share"
          teks={`Tiap share = ${tangga(share.tangga)}, jeda ${share.jeda} dtk per penonton.${mati('share')}`}
        >
          {isianTangga('share', 'Tangga tiap share')}
        </KartuTim>
        <KartuTim
          gambar={<GambarKekuatanKoin {...WARNA} />}
          judul="Kekuatan per koin"
          teks={teksContohKoin(aturan.tanggaKoin, 'kurva bawaan', (koin) => tangga(tanggaKoinMn(aturan, koin)))}
        >
          <IsianTim label="Tangga tiap koin" satuan="tangga / koin" lebar={96} step={0.5} {...angka('tanggaKoin')} />
        </KartuTim>
        <KartuTim
          gambar={<GambarPodiumTim {...WARNA} />}
          judul="Podium per tim"
          teks="Koin dihitung di tim yang didorong. Tanpa promo di layar hasil."
        >
          {[NAIK, TURUN].map((tim) => (
            <ChipTim key={tim.nama} tim={tim}>
              3 {tim.nama}
            </ChipTim>
          ))}
        </KartuTim>
        <KartuTim
          gambar={<GambarSisaTerbawa {...WARNA} />}
          judul="Sisa dorongan terbawa"
          teks="Dorongan dan jam MENGUASAI yang belum habis lanjut ke ronde berikutnya, tidak hilang."
        />
      </div>
      <Keterangan teks="Kata tim dan gift gabung diatur di Aksi game › Gift pilihan dan Gratis." />
    </BagianKartu>
  );
}

/**
 * The height of 1 to 1.000 steps is written out in this text and in others on the page; none of
 * them would follow a change in the game.
 */
const KARTU_HERO = {
  warna: ['#22123C', '#120A24', '#FFC93C'],
  jenis: 'Game Roblox · Tangga melayang 3D',
  desk: 'Panjat batu-batu melayang dari tangga 1 ke 1.000 dengan avatar Roblox Anda, lalu bertahan sampai hitungan habis. Tim NAIK mendorong Anda ke puncak, Tim TURUN menarik Anda ke bawah dan menjebol tembok.',
} as const;

/**
 * The order matters to the user: the code exists only on the game's screen and stays there for 40
 * seconds, so the game has to be open before anything can be typed.
 */
const LANGKAH_SAMBUNG = [
  `Buka ${NAMA} di Roblox di PC yang dipakai siaran.`,
  'Klik **Lihat kode sambung** di layar game (atau tekan **K**). Kode tampil 40 detik, jangan saat siaran.',
  'Ketik kodenya di bawah, lalu **Sambungkan**. Cukup sekali selama game Roblox masih terbuka.',
];

/**
 * Connecting and the readiness list do not wait for the settings, so they work while those are
 * loading or have failed to load. In that case the placeholder takes the rules card's place and
 * receives the error.
 */
export function HalamanBukaGameMenara({ game }: PropsGame) {
  const K = GAME_ROBLOX.menara;
  // The two editing cards share this one simpan, which is why a single status line between them
  // reports on both.
  const { data, galat, status, simpan } = pakaiSetelanMenara();
  // For the parts that only show something. The editing cards get data itself: with the defaults
  // in their place they would present values the streamer never chose as the saved ones.
  const tampil = data ?? setelanBawaanM();
  return (
    <div className="sk-halaman rb-halaman">
      <KepalaHalaman
        crumb={`${game.name} › Permainan › Buka game & aturan`}
        title="Buka game & aturan"
        sub={pilihSapaan(
          `Buka ${NAMA} di Roblox, sambungkan ke live Anda dengan kode dari layar game, lalu atur permainannya.`,
        )}
      />
      <HeroGameRoblox
        K={K}
        judul={NAMA}
        kartu={KARTU_HERO}
        hias="batu"
        catatan="Pastikan aplikasi Roblox terpasang di PC yang dipakai siaran."
      />
      <KartuSambungRoblox
        K={K}
        langkah={LANGKAH_SAMBUNG}
        kodeSalah='Kode sambung terdiri dari 6 angka. Klik "Lihat kode sambung" (atau tekan K) di layar game Roblox.'
      />
      <KartuSiapLiveMenara />
      {data ? (
        <>
          <KartuAturanMenara data={data} simpan={simpan} />
          <BarisStatusSimpan status={status} />
          <KartuPenontonMenara data={data} simpan={simpan} />
        </>
      ) : (
        <BagianKartu ikon="sliders" judul="Aturan main">
          <BelumAda galat={galat} />
        </BagianKartu>
      )}
      <BagianKartu
        ikon="trophy"
        judul="10 tingkat aksi"
        kanan={<small className="redup">sama untuk Tim NAIK & Tim TURUN</small>}
      >
        <TabelKoinMenara jenis="tingkat" data={tampil} koin={tampil.papan.koin} />
        <Keterangan teks={kakiTabelTingkat(tampil)} />
      </BagianKartu>
      <KartuCaraMain butir={daftarCaraMainMenara(tampil)} />
    </div>
  );
}

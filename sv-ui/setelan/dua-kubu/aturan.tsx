/*
 * Draws the rules page of the two-team race: its length, the closing countdown, the result card
 * and how far coins and likes push. HalamanAturanDuaKubu reads the settings, wraps everything in
 * the common rules frame with its reset, and passes the derived rules to IsiAturan. There a small
 * helper binds each number field to one key, so a commit writes that key alone through
 * ubahDuaKubu. The ladder appears here as a read-only strip and is edited on the page behind the
 * link.
 */
import {
  AMBANG_SERI,
  type AngkaDuaKubu,
  type AturanDuaKubu,
  meterKoinDuaKubu,
  PANJANG_LINTASAN,
  RENTANG_ATURAN_DUAKUBU,
} from '../../../sv-game/shared/dua-kubu';
import { Ikon } from '../../icons';
import { formatAngka, formatDesimal } from '../../inti/dasar/angka';
import { LABEL_MODE_MAIN } from '../../inti/model-game/lomba';
import { BingkaiAturan, batasIsian, gambarGame, teksContohKoin } from '../aturan';
import { BagianKartu, GridAngka, KartuAngka, StripGambar } from '../kartu';
import { LamaLomba } from '../lomba/lama-lomba';
import type { PropsGame } from '../rute/halaman';
import { pakaiSetelanGame } from '../toko';
import { PilihCaraMain } from './cara-main';
import {
  ambilAturanDuaKubu,
  barisTingkatDuaKubu,
  bawaanDuaKubuGame,
  type PropsLomba,
  teksHargaJarak,
  teksJarakMeter,
  teksTahan,
  teksTimDuaKubu,
  ubahDuaKubu,
} from './model';

/**
 * Pairs of a length in seconds and its button label. The const assertion keeps them as fixed
 * tuples, so number and label cannot be swapped unnoticed.
 */
const PRESET_DURASI_DUA_KUBU = [
  [120, 'Singkat'],
  [200, 'Biasa'],
  [300, 'Panjang'],
] as const;

function IsiAturan({ gameId, aturan }: PropsLomba & { aturan: AturanDuaKubu }) {
  const { foto } = gambarGame(gameId);
  // The countdown length is also needed as text: with 10 stored, the caption of its card speaks of
  // the last 10 seconds. The card's input still gets its value through the helper below.
  const { tangga, mKoin, hitungAkhir } = aturan;
  // Gives a number card its value, limits and commit handler from a single key. For mKoin it reads
  // aturan.mKoin, takes the limits stored under mKoin and writes back { mKoin: nilai }. A new
  // field therefore needs an entry in both the rules and RENTANG_ATURAN_DUAKUBU.
  const angka = (kunci: keyof AngkaDuaKubu) => ({
    value: aturan[kunci],
    ...batasIsian(RENTANG_ATURAN_DUAKUBU[kunci]),
    // The patch holds one computed key, so neither the ladder nor the other numbers are part of
    // what this commit sends.
    onCommit: (nilai: number) => ubahDuaKubu(gameId, () => ({ [kunci]: nilai })),
  });
  // Rebuilt from the ladder and the strength per coin on every render, so a new mKoin shows up in
  // the strip's distances without a separate update. The short price and distance go under the
  // picture, the full sentence with the hold time into ket.
  const strip = barisTingkatDuaKubu(gameId, tangga, mKoin).map(({ no, nama, gambar, koin, meter, tahan }) => ({
    nama,
    gambar,
    lencana: no,
    sub: teksHargaJarak(koin, `+${teksJarakMeter(meter)}`),
    ket: `${no} · ${nama}: ${formatAngka(koin)} koin, dorong +${teksJarakMeter(meter)}${teksTahan(', tahan lawan', tahan)}`,
  }));
  // The sample sentence receives a function from coins to text rather than finished numbers. It
  // uses meterKoinDuaKubu with the current mKoin, as the sample on the card for other gifts in
  // gratis.tsx does, so both pages follow the same curve.
  const contohKoin = teksContohKoin(mKoin, 'kurva bawaan', (koin) => teksJarakMeter(meterKoinDuaKubu(koin, mKoin)));
  return (
    <>
      <BagianKartu
        gambar={foto('duakubu-hasil')}
        judul="Lomba"
        info={`${teksTimDuaKubu(gameId, 'maju')} & ${teksTimDuaKubu(gameId, 'mundur')} berlomba ${formatAngka(PANJANG_LINTASAN)} m. Waktu habis: kubu yang di depan menang lomba itu (skor VS +1). Selisih di bawah ${formatDesimal(AMBANG_SERI, 2)} m = seri, skor tetap. Setiap gift yang masuk sebelum waktu habis dihitung penuh di lomba itu. Gift saat kartu hasil tampil jalan di lomba berikut. Lama lomba berlaku di lomba berikutnya.`}
      >
        <LamaLomba {...angka('durasi')} preset={PRESET_DURASI_DUA_KUBU} ket="Lama satu lomba (detik).">
          <KartuAngka
            {...angka('hitungAkhir')}
            ikon="flag"
            nama="Hitung mundur akhir"
            satuan="dtk"
            ket={`Angka hitung mundur di ${hitungAkhir} detik terakhir. 0 = tanpa hitung mundur.`}
          />
          <KartuAngka
            {...angka('jedaHasil')}
            gambar={foto('duakubu-hasil')}
            nama="Kartu hasil"
            satuan="dtk"
            ket="Lama kartu hasil (skor VS + podium 3 besar) sebelum lomba berikut mulai otomatis."
          />
        </LamaLomba>
      </BagianKartu>

      <BagianKartu
        gambar={foto('duakubu-sinema')}
        judul="Dorongan"
        info="Nilai tiap tingkat sama untuk dua tim. Arahkan kursor ke gambar untuk melihat dorongan & tahan lawan."
        kanan={
          <a className="btn kecil" href={`#/game/${gameId}/aksigame`}>
            <Ikon name="tangga" size={16} /> Atur tangga gift
          </a>
        }
      >
        <StripGambar label="Tangga gift Dua Kubu" item={strip} />
        <GridAngka>
          <KartuAngka
            {...angka('mKoin')}
            gambar={foto('duakubu-sinema')}
            nama="Kekuatan per koin"
            satuan="m/koin"
            desimal
            step={0.5}
            ket={`${contohKoin} Tahan lawan tidak ikut berubah.`}
          />
          <KartuAngka
            {...angka('likeMeter')}
            ikon="heart"
            nama="Meter tiap dorongan like"
            satuan="m"
            ket="Berapa like per dorongan diatur di Tangga gift Dua Kubu."
          />
        </GridAngka>
      </BagianKartu>
    </>
  );
}

export function HalamanAturanDuaKubu({ gameId, game }: PropsLomba & PropsGame) {
  // The data may still be absent here, yet the result is used at once for the reset value below,
  // so ambilAturanDuaKubu has to return a complete ladder in that case too.
  const aturan = ambilAturanDuaKubu(pakaiSetelanGame(gameId).data);
  const label = LABEL_MODE_MAIN[gameId];
  // In the reset value the order of the keys matters: the defaults are spread first and the
  // current ladder then replaces theirs. The other way round, a reset of the rules would also
  // throw away the gifts and prices the user has set. The content is passed as a function, which
  // leaves it to the frame when the cards are built.
  return (
    <BingkaiAturan
      id={gameId}
      game={game}
      // The ladder has a reset of its own.
      bawaan={{ duakubu: { ...bawaanDuaKubuGame(gameId), tangga: aturan.tangga } }}
      sub={`Cara ${label.duakubu}. Berlaku langsung, juga saat live.`}
      tanyaKembali={`Klik lagi: aturan ${label.duakubu} kembali ke bawaan`}
      statusSimpan
    >
      {() => (
        <>
          <PilihCaraMain gameId={gameId} />
          <IsiAturan gameId={gameId} aturan={aturan} />
          <small className="sk-sub">Setelan {label.lama} tetap tersimpan dan dipakai lagi bila cara itu dipilih.</small>
        </>
      )}
    </BingkaiAturan>
  );
}

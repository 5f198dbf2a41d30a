/*
 * Puts together the page of a game's actions: how the teams play, then the sections for team
 * gifts, other gifts, donations, free triggers and test gifts. IsiAksiKlasik gets the game's fixed
 * facts in game and the current settings in d, and hands both down. What differs from game to game
 * comes in as words or as ready content for the last two sections. The ids made by idBagian tie
 * the sections to the jump at opening. Only the donation section has state and a store reading of
 * its own.
 */
import { type ReactNode, useState } from 'react';
import { DAFTAR_TIM, type Tim } from '../../../sv-game/shared/tim';
import { Ikon } from '../../icons';
import { pakaiKeadaan } from '../../inti/toko';
import { pilihSapaan } from '../../teks/sapaan';
import { UbinIkon } from '../baris';
import { pakaiLompatBagian } from '../bersama/lompat';
import { bersihkanSetelanDonasi, ModalDonasiUji, PeringatanInfoDonasi } from '../donasi';
import { IsiDonasi } from './donasi';
import type { GameKlasik, PropsKlasik } from './game';
import { GiftLain, type RupaGiftLain } from './gift-lain';
import { KolomGift } from './kolom';
import { TombolTampilPanel } from './tampil';

/**
 * Each key has to match a section below, since the jump targets are built from this list and the
 * sections' ids from the same words.
 */
const BAGIAN = ['gift', 'tangga', 'donasi', 'gratis', 'coba'] as const;

/**
 * The game's prefix goes in front: with "x" the key "gift" gives "x-gift".
 */
const idBagian = ({ awalan }: GameKlasik, kunci: string) => `${awalan}-${kunci}`;

interface PropsBagian {
  id: string;
  ikon: string;
  judul: string;
  teks: string;
  kelas?: string;
  /**
   * Stands at the right of the head. With nothing given, its wrapper is left out too.
   */
  kanan?: ReactNode;
  children: ReactNode;
}

/**
 * The heading's id is the section's with "-j" added, and aria-labelledby points to it, so the
 * section is announced by its title. This works only while id is unique on the page.
 */
const Bagian = ({ id, ikon, judul, teks, kelas = '', kanan, children }: PropsBagian) => (
  <section id={id} className={`kl-bagian ${kelas}`} aria-labelledby={`${id}-j`}>
    <header>
      <div>
        <h2 id={`${id}-j`}>
          <Ikon name={ikon} size={20} /> {judul}
        </h2>
        <small className="sk-sub">{teks}</small>
      </div>
      {kanan ? <div className="jajar">{kanan}</div> : null}
    </header>
    {children}
  </section>
);

/**
 * A card for each team in the order of DAFTAR_TIM, with the caller's words, then one with fixed
 * words for gifts outside the columns.
 */
const CaraMain = ({ game, teks }: { game: GameKlasik; teks: Readonly<Record<Tim, string>> }) => (
  // biome-ignore lint/a11y/useSemanticElements: it holds no controls.
  <div className="kl-cara" role="group" aria-label="Cara main">
    {DAFTAR_TIM.map((tim) => (
      <div key={tim} className={`kartu br-sisi br-${tim}`}>
        <span className="kl-gambar kl-tim" aria-hidden="true">
          {game.tim[tim].panah}
        </span>
        <div>
          <b>{game.tim[tim].judul}</b>
          <small>{teks[tim]}</small>
        </div>
      </div>
    ))}
    <div className="kartu br-sisi">
      <UbinIkon ikon="koin" />
      <div>
        <b>Gift lain</b>
        <small>Gift apa pun mendorong untuk tim pengirimnya, sesuai koinnya. Dua kubu bersamaan = ADU KUAT.</small>
      </div>
    </div>
  </div>
);

function BagianDonasi({ game, d }: PropsKlasik) {
  // The test dialog is mounted only while this is true, so state of its own does not outlast
  // closing.
  const [uji, aturUji] = useState(false);
  // The document may be absent, and bersihkanSetelanDonasi is then given undefined. The samples
  // and the test dialog share this one cleaned result.
  const set = bersihkanSetelanDonasi(pakaiKeadaan(({ docs }) => docs.donasi?.data));
  // The panel's row is the team's word: it is there only while that chooses the team.
  const { donasiKata, tampil } = d.join;
  // The warning asks for both flags because they are separate fields: donasiLayar may still be on
  // when donasiKata is off, and the panel button is gone by then.
  return (
    <Bagian
      id={idBagian(game, 'donasi')}
      ikon="donasi"
      judul="Donasi"
      teks="Donasi dari platform donasi jadi koin dan mendorong seperti Gift lain untuk tim donatur."
      kanan={
        <>
          {donasiKata && <TombolTampilPanel id={game.id} join={d.join} jenis="donasi" nama="Donasi" />}
          <button type="button" className="btn kecil utama" onClick={() => aturUji(true)}>
            <Ikon name="play" size={14} /> Kirim donasi uji
          </button>
        </>
      }
    >
      <PeringatanInfoDonasi on={donasiKata && tampil.donasiLayar}>
        Baris donasi tampil di panel gift jendela game.
      </PeringatanInfoDonasi>
      <IsiDonasi game={game} d={d} set={set} />
      {uji && <ModalDonasiUji set={set} game={game.id} rpKoin={d.join.rpKoin} onClose={() => aturUji(false)} />}
    </Bagian>
  );
}

export interface PropsIsiAksiKlasik extends PropsKlasik {
  /** The section to open at. */
  bagian: string | undefined;
  /** What a gift in each column does. */
  cara: Readonly<Record<Tim, string>>;
  /** What the game adds to the sentences on a column's gifts and on its first one. */
  tambahan?: { gift: string; utama: string };
  /**
   * Its akhirTeks also closes the sentence under the heading of the section, right after the unit,
   * so it has to bring its own punctuation.
   */
  giftLain: RupaGiftLain;
  teksGratis: string;
  /**
   * Shown as it comes, as the whole body of its section.
   */
  gratis: ReactNode;
  /**
   * The body of the last section, which like its heading carries the class hanya-pc.
   */
  coba: ReactNode;
}

/** How the game plays, then its five sections. */
export function IsiAksiKlasik({ game, d, bagian, cara, tambahan, giftLain, ...isi }: PropsIsiAksiKlasik) {
  // Pairs the short keys with the element ids, so that bagian can name a section without knowing
  // the game's prefix.
  pakaiLompatBagian(bagian, Object.fromEntries(BAGIAN.map((kunci) => [kunci, idBagian(game, kunci)])));
  const { maju, mundur } = game.tim;
  // Kept in the order of KOIN_TINGKAT, because the sentence sets the two lists against each other:
  // 1 and 5 coins with 10 and 67 read "1 / 5 koin = 10 / 67", and the unit follows once.
  const jarak = game.KOIN_TINGKAT.map((koin) => game.formatJarak(game.jarakKoin(koin)));
  return (
    <>
      <CaraMain game={game} teks={cara} />
      <small className="sk-sub hanya-pc">
        Tombol <b>G</b> di jendela game menampilkan dan menyembunyikan panel gift. Tombol mata di bawah memilih baris
        yang ikut tampil di panel itu.
      </small>
      <Bagian
        id={idBagian(game, 'gift')}
        ikon="gift"
        judul="Gift tim"
        teks={pilihSapaan(
          `Tiap gift Anda tentukan ${maju.pendek} atau ${mundur.pendek}. Pengirimnya masuk tim itu, aksinya langsung jalan${tambahan?.gift ?? ''}.`,
        )}
      >
        <KolomGift game={game} d={d} tambahanUtama={tambahan?.utama} />
      </Bagian>
      <Bagian
        id={idBagian(game, 'tangga')}
        ikon="tangga"
        judul="Gift lain"
        teks={`Gift yang tidak ada di kolom tim tetap mendorong untuk tim pengirimnya: ${game.KOIN_TINGKAT.join(' / ')} koin = ${jarak.join(' / ')} ${game.satuan}${giftLain.akhirTeks}`}
        kanan={<TombolTampilPanel id={game.id} join={d.join} jenis="tangga" nama="Gift lain" />}
      >
        <GiftLain game={game} rupa={giftLain} />
      </Bagian>
      <BagianDonasi game={game} d={d} />
      <Bagian id={idBagian(game, 'gratis')} ikon="suka" judul="Gratis" teks={isi.teksGratis}>
        {isi.gratis}
      </Bagian>
      <Bagian
        id={idBagian(game, 'coba')}
        ikon="putar"
        judul="Coba gift"
        kelas="hanya-pc"
        teks="Kirim gift uji ke jendela game yang sedang terbuka."
      >
        {isi.coba}
      </Bagian>
    </>
  );
}

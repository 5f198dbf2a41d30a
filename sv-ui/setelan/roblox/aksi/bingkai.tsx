/*
 * Draws the common frame of an "Aksi game" settings page: a heading with a status pill and a reset
 * button, then four sections for the gift board, coin strength, donations and free triggers.
 * HalamanAksiPapan opens the game's settings through pakaiSetelanRoblox and passes them to
 * BingkaiAksi, which calls its children function once data is present. That function hands the
 * same data and simpan to the three cards supplied by the game, and the board saves through that
 * simpan too. An edit in one section therefore shows up in the texts of the others after the next
 * render.
 */
import './aksi.css';
import type { ComponentType, ReactNode } from 'react';
import type { SisiRoblox } from '../../../../sv-game/shared/roblox';
import { Ikon } from '../../../icons';
import { KepalaHalaman } from '../../../kit';
import { BelumDimuat } from '../../bersama/belum-dimuat';
import { pakaiLompatBagian } from '../../bersama/lompat';
import { EditorPapanGift, type PropsEditorPapanGift, type WarnaPapan } from '../../papan';
import type { PropsGameRute } from '../../rute/halaman';
import { teksModulRoblox } from '../../toko/coba';
import { TombolBawaan } from '../bagian';
import { pakaiSetelanRoblox, type SetelanHalaman } from '../dokumen';
import type { DokumenDari, ModulUmum, PropsKartuRoblox } from '../ikat';

// What the "Aksi game" pages of lari, jelajah, sultanbola and gerobak have in common.

/** Element ids of the sections, by the key that an address names. */
const BAGIAN_AKSI_LARI = { gift: 'lr-ag-gift', tangga: 'lr-ag-tangga', donasi: 'lr-ag-donasi', gratis: 'lr-ag-gratis' };
/**
 * Has the same keys as BAGIAN_AKSI_LARI, because BagianAksi looks up both with one kunci. A
 * section added there needs an icon here as well.
 */
const IKON_BAGIAN = { gift: 'gift', tangga: 'bolt', donasi: 'coin', gratis: 'heart' };

export const WARNA_SISI_ROBLOX: WarnaPapan = {
  maju: { rgb: '59,190,100', teks: '#8ff0a8' },
  mundur: { rgb: '255,90,95', teks: '#ffa9ac' },
};

interface PropsBagianAksi {
  kunci: keyof typeof BAGIAN_AKSI_LARI;
  judul: string;
  teks: string;
  /** At the far end of the head. */
  kanan?: ReactNode;
  children: ReactNode;
}

/**
 * The id set from kunci is what a jump from the address looks for, so a section drawn without this
 * component cannot be reached by its key. The title serves twice, as the visible heading and as
 * the label of the region.
 */
export const BagianAksi = ({ kunci, judul, teks, kanan, children }: PropsBagianAksi) => (
  <section id={BAGIAN_AKSI_LARI[kunci]} className="sk-halaman ag-bagian" aria-label={judul}>
    <div className="ag-kepala">
      <span className="sk-lambang ikon" aria-hidden="true">
        <Ikon name={IKON_BAGIAN[kunci]} size={20} />
      </span>
      <div>
        <h2>{judul}</h2>
        <small className="redup">{teks}</small>
      </div>
      {kanan}
    </div>
    {children}
  </section>
);

export const teksBagianGratis = (K: ModulUmum): string =>
  teksModulRoblox(
    K,
    'gratis',
    'Kalau penonton komentar → ikut lomba. Like, follow, dan share lalu mendorong pelarinya, tanpa koin.',
  );

const SUB_HALAMAN =
  'Apa yang terjadi di lomba saat penonton kirim gift, donasi, like, follow, share, atau komentar. Berlaku langsung, juga saat live.';

/**
 * The two functions belong together: samaBawaan decides whether the reset is offered, and
 * kembalikan builds what the reset saves. After a reset samaBawaan has to hold, otherwise the pill
 * would stay on "SUDAH DIUBAH".
 */
interface Bawaan<D> {
  /** The page's part of the document is still the game's own. */
  samaBawaan: (data: D) => boolean;
  /**
   * Goes to simpan as its updater, in the same place where other callers return a whole document
   * built from the current one.
   */
  kembalikan: (data: D) => object;
}

interface PropsBingkaiAksi<D> extends PropsGameRute, Bawaan<D> {
  K: ModulUmum;
  setelan: SetelanHalaman<D>;
  /**
   * Called with loaded data, so sections need no handling of null.
   */
  children: (data: D) => ReactNode;
}

/** The head with its reset, and the sections once the document is there. */
export function BingkaiAksi<D>({ K, game, route, setelan, samaBawaan, kembalikan, children }: PropsBingkaiAksi<D>) {
  const { data, galat, simpan } = setelan;
  // Runs before the check on data because a React hook must be called on each render. The target
  // sections may not be in the page yet at that moment, since they are drawn once data is there.
  pakaiLompatBagian(route.sub, BAGIAN_AKSI_LARI);
  // While data is null this is false, so no reset button appears before there is a document to
  // compare.
  const diubah = data !== null && !samaBawaan(data);
  // Built on each render but shown only with data, so a page that is still loading does not claim
  // to be at "BAWAAN".
  const pil = <span className={`pil-status ${diubah ? 'diubah' : 'ok'}`}>{diubah ? 'SUDAH DIUBAH' : 'BAWAAN'}</span>;
  return (
    <div className="sk-halaman rb-halaman ag-halaman">
      <KepalaHalaman
        crumb={`${game.name} › Permainan › Aksi game`}
        title={<>Aksi game {data && pil}</>}
        sub={teksModulRoblox(K, 'subHalaman', SUB_HALAMAN)}
        terbukaSaatLive
      >
        {diubah && <TombolBawaan onConfirm={() => simpan(kembalikan)} />}
      </KepalaHalaman>
      {data ? children(data) : <BelumDimuat error={galat} apa="aksi game" />}
    </div>
  );
}

/**
 * The parts of the editor's props that differ from game to game. HalamanAksiPapan fills in the
 * rest from K and the settings document.
 */
type IsiPapan = Pick<PropsEditorPapanGift<SisiRoblox>, 'katalog' | 'namaTim' | 'onCoba' | 'catatan' | 'subPilih'>;

interface PropsHalamanAksiPapan<M extends ModulUmum> extends PropsGameRute, Bawaan<DokumenDari<M>> {
  K: M;
  /** Under the heading of each section. */
  teks: Record<keyof typeof BAGIAN_AKSI_LARI, string>;
  judulKekuatan?: string;
  papan: IsiPapan;
  /**
   * Takes the data too, as the wording of an effect can depend on current settings. The page binds
   * data, and the board itself passes just the side and the index.
   */
  efek: (data: DokumenDari<M>, sisi: SisiRoblox, indeks: number) => string;
  Kekuatan: ComponentType<PropsKartuRoblox<M>>;
  Donasi: ComponentType<PropsKartuRoblox<M>>;
  Gratis: ComponentType<PropsKartuRoblox<M>>;
}

/**
 * Both arguments land in the middle of a sentence, so they must be lower-case phrases. With
 * "gerobak" and "naik gerobak" the text reads "untuk gerobak si pengirim" and ends in "Pengirim
 * otomatis naik gerobak."
 */
export const teksGiftPilihan = (untuk: string, ikut: string): string =>
  `Satu aksi satu gift. Gift di papan menjalankan aksinya untuk ${untuk} si pengirim; gift lain tetap jalan di tingkat tertinggi yang koinnya cukup. Pengirim otomatis ${ikut}.`;

/**
 * A full sentence, which the pages append after their own text on coin strength.
 */
export const SEMUA_GIFT = 'Berlaku untuk semua gift, juga yang di luar papan.';

/** The page of a game with a gift board; the game brings its texts and its three cards. */
export function HalamanAksiPapan<M extends ModulUmum>(props: PropsHalamanAksiPapan<M>) {
  // What is left in bingkai, including K, goes on to BingkaiAksi, and that is why K is read
  // separately on the next line. The default title also applies when a page passes undefined
  // explicitly.
  const { teks, judulKekuatan = 'Kekuatan per koin', papan, efek, Kekuatan, Donasi, Gratis, ...bingkai } = props;
  const { K } = props;
  // The cast ties the document to the type of M and is not checked at run time.
  const setelan = pakaiSetelanRoblox(K) as SetelanHalaman<DokumenDari<M>>;
  // Two names that are easy to mix up: simpan is the function that writes an edit, while the
  // editor's prop named simpan receives status.
  const { simpan, status } = setelan;
  // The board is shown through cleanPapan, but an edit is applied to kini.papan, the document that
  // simpan passes in, and not to the data of this render. Spreading kini keeps the other parts of
  // the document.
  return (
    <BingkaiAksi {...bingkai} setelan={setelan}>
      {(data) => (
        <>
          <BagianAksi kunci="gift" judul="Gift pilihan" teks={teks.gift}>
            <EditorPapanGift
              diRoblox
              {...papan}
              gid={K.GAME}
              logika={K.TG}
              sisi={K.JENIS_DAFTAR}
              warna={WARNA_SISI_ROBLOX}
              papan={K.TG.cleanPapan(data.papan)}
              efek={(sisi, indeks) => efek(data, sisi, indeks)}
              simpan={status}
              onUbah={(ubah) => simpan((kini) => ({ ...kini, papan: ubah(kini.papan) }))}
            />
          </BagianAksi>
          <BagianAksi kunci="tangga" judul={judulKekuatan} teks={teks.tangga}>
            <Kekuatan {...{ K, data, simpan }} />
          </BagianAksi>
          <BagianAksi kunci="donasi" judul="Donasi" teks={teks.donasi}>
            <Donasi {...{ K, data, simpan }} />
          </BagianAksi>
          <BagianAksi kunci="gratis" judul="Gratis" teks={teks.gratis}>
            <Gratis {...{ K, data, simpan }} />
          </BagianAksi>
        </>
      )}
    </BingkaiAksi>
  );
}

/*
 * Fetches the streamers who are live now and shows them as a short preview or as a full screen
 * with a filter by game. Raw answers pass through uraiSedangLive, which drops or blanks what
 * cannot be used, so the components can rely on clean fields. The hook pakaiSedangLive polls the
 * service and keeps the result in the state of the component that calls it, so the preview and the
 * screen each poll for themselves. Both draw their entries through TombolTonton, which opens the
 * streamer's live on TikTok.
 */
import './sedang-live.css';
import { type ReactNode, useEffect, useState } from 'react';
import { adalahRekam, keRekam } from '../../../sv-game/shared/bersih/saring';
import { Ikon } from '../../icons';
import { panggilApi } from '../../inti/api';
import { buatRuteHp } from '../../inti/rute';
import { AvatarHurufHp, KartuHp, KepalaHp, KosongHp, MemuatHp, PilHp } from '../../kit/hp';
import { SPASI_TETAP } from '../../kit/huruf';
import { pakaiDetik } from '../../kit/kait';
import { TEKS_HP } from '../../teks/teks-hp';
import { bukaTautanLuar } from '../host/jembatan-ponsel';
import { CipPilihan } from '../laporan/pilihan';
import { detikSejak, hurufAwalNama, teksLamaLive } from '../laporan/teks';

// Which other streamers are live now. The service lists only those who want to be seen.

export interface SedangLive {
  /** Identity of the account. */
  akun: string;
  nama: string;
  /** HTTPS address of a picture, or "". */
  foto: string;
  game: string;
  gameNama: string;
  /** As the service sends it: seconds or ms since the epoch, or a date's text. */
  mulai: unknown;
  /** TikTok handle without "@", "" for one that cannot be opened. */
  tiktok: string;
}

/**
 * Time between two polls, and so roughly how stale the list may get while the page is visible.
 */
const JEDA_SEDANG_LIVE_MS = 60_000;
/**
 * ASCII letters, digits, "_" and ".", 1 to 40 of them. Nothing in this set needs escaping when it
 * is put into the link's path.
 */
const POLA_HANDLE_TIKTOK = /^[\w.]{1,40}$/;
/**
 * Whitespace, quotes and angle brackets are refused anywhere in the address, and plain http is
 * refused too.
 */
export const POLA_FOTO_HTTPS = /^https:\/\/[^\s"'<>]+$/;

// ---------------------------------------------------------------- the list

const teks = (nilai: unknown): string => String(nilai ?? '');

/**
 * Turns one raw entry into a SedangLive, or null when it is no object or has no name to show. A
 * bad picture or handle only blanks that field; the entry itself stays.
 */
function bersihkanSedangLive(isi: unknown): SedangLive | null {
  if (!adalahRekam(isi)) return null;
  // An empty name gives way to the handle, but one made of spaces does not: it is truthy, is
  // trimmed to "" and drops the entry. Trimming comes before the cut, so leading spaces don't use
  // up the 60 characters.
  const nama = teks(isi.nama || isi.tiktok)
    .trim()
    .slice(0, 60);
  if (!nama) return null;
  const foto = teks(isi.foto);
  // Takes off one leading "@", as the link adds its own.
  const tiktok = teks(isi.tiktok).replace(/^@/, '');
  // Without an account the name becomes the identity, so two such entries of the same name count
  // as one streamer. The identity also serves as the React key in the lists.
  return {
    akun: teks(isi.akun) || nama,
    nama,
    foto: POLA_FOTO_HTTPS.test(foto) ? foto : '',
    game: teks(isi.game),
    gameNama: teks(isi.gameNama || isi.game).slice(0, 40),
    mulai: isi.mulai ?? 0,
    tiktok: POLA_HANDLE_TIKTOK.test(tiktok) ? tiktok : '',
  };
}

/** The streamers of an answer, each account once. */
export function uraiSedangLive(jawaban: unknown): SedangLive[] {
  const { items } = keRekam(jawaban);
  // Keyed by account: the first entry of an account wins, and a Map keeps the order in which the
  // service sent them.
  const hasil = new Map<string, SedangLive>();
  // Anything but an array counts as an empty list, so a malformed answer shows "nobody live"
  // instead of throwing.
  for (const isi of Array.isArray(items) ? items : []) {
    const satu = bersihkanSedangLive(isi);
    if (satu && !hasil.has(satu.akun)) hasil.set(satu.akun, satu);
  }
  return [...hasil.values()];
}

export interface KeadaanSedangLive {
  items: SedangLive[];
  /** Until the first answer or failure. */
  muat: boolean;
}

/**
 * Asks at once, then every `jeda` ms. A failed request keeps the entries already shown and only
 * ends the loading state, so a short outage does not empty the list.
 */
function pakaiSedangLive(jeda = JEDA_SEDANG_LIVE_MS): KeadaanSedangLive {
  const [keadaan, aturKeadaan] = useState<KeadaanSedangLive>({ items: [], muat: true });
  useEffect(() => {
    // Cleared on unmount or when `jeda` changes. An answer that arrives after that is ignored
    // instead of being written into the state.
    let berlaku = true;
    const tanya = () =>
      panggilApi<'sedangLive'>('/v1/sedang-live').then(
        (jawaban) => berlaku && aturKeadaan({ items: uraiSedangLive(jawaban), muat: false }),
        () => berlaku && aturKeadaan(({ items }) => ({ items, muat: false })),
      );
    void tanya();
    // A hidden page skips its polls but keeps the timer, so after coming back the list refreshes
    // at the next tick, not at once. The very first request is sent even when hidden.
    const ulang = setInterval(() => document.hidden || void tanya(), jeda);
    return () => {
      berlaku = false;
      clearInterval(ulang);
    };
  }, [jeda]);
  return keadaan;
}

/** The games that are being played, each with its name. */
export const daftarGameSedangLive = (items: readonly SedangLive[]): [game: string, nama: string][] => {
  // The first entry of a game gives its name, and the games keep the order of the list. Entries
  // without a game add none, so "" stays free to mean "all".
  const hasil = new Map<string, string>();
  for (const { game, gameNama } of items) if (game && !hasil.has(game)) hasil.set(game, gameNama || game);
  return [...hasil];
};

/**
 * An empty id returns the very same array, not a copy; hence the readonly result.
 */
export const saringSedangLive = (items: readonly SedangLive[], game: string): readonly SedangLive[] =>
  game ? items.filter((satu) => satu.game === game) : items;

// ---------------------------------------------------------------- watching somebody

export const tautanLiveTiktok = (handle: string): string =>
  POLA_HANDLE_TIKTOK.test(handle) ? `https://www.tiktok.com/@${handle}/live` : '';

function bukaLiveTiktok({ tiktok }: SedangLive): void {
  // The link is "" for a handle that doesn't match the pattern, and then nothing is opened.
  const tautan = tautanLiveTiktok(tiktok);
  if (tautan) void bukaTautanLuar(tautan);
}

export function labelSedangLive({ nama, gameNama, game, mulai }: SedangLive): string {
  // No-break spaces keep the duration on one line on screen; in a label that is read aloud they
  // become ordinary spaces.
  const lama = teksLamaLive(detikSejak(mulai)).replaceAll(SPASI_TETAP, ' ');
  return TEKS_HP.sedangLiveTonton(nama, gameNama || game || 'game', lama);
}

// ---------------------------------------------------------------- one streamer

const LamaSedangLive = ({ mulai }: Pick<SedangLive, 'mulai'>) => <PilHp>{teksLamaLive(detikSejak(mulai))}</PilHp>;

/** The streamer's picture, or the first letter of the name. */
function FotoSedangLive({ x: { foto, nama }, ukuran }: { x: SedangLive; ukuran: number }) {
  // Holds the address that failed, not a yes or no. When a later poll brings another picture
  // address, the comparison no longer matches and the new picture is tried.
  const [gagal, aturGagal] = useState('');
  // The letter stands in both for a missing picture and for one that failed to load.
  if (!foto || foto === gagal) return <AvatarHurufHp huruf={hurufAwalNama(nama)} ukuran={ukuran} nada="aksen" />;
  return (
    <img
      src={foto}
      width={ukuran}
      height={ukuran}
      alt=""
      loading="lazy"
      decoding="async"
      referrerPolicy="no-referrer"
      onError={() => aturGagal(foto)}
    />
  );
}

/**
 * Draws the picture inside the live ring; children are laid in the same ring, such as the LIVE
 * badge of the cards.
 */
const Cincin = ({ x, ukuran, children }: { x: SedangLive; ukuran: number; children?: ReactNode }) => (
  <span className="hp-cincin-live">
    <FotoSedangLive x={x} ukuran={ukuran} />
    {children}
  </span>
);

/**
 * The button shared by rows and cards. Its aria-label takes the place of the visible content for
 * screen readers, so name, game and duration must all be in labelSedangLive. Without a usable
 * handle it is disabled, but the streamer is still listed.
 */
const TombolTonton = ({ x, kelas, children }: { x: SedangLive; kelas: string; children: ReactNode }) => (
  <button
    type="button"
    className={kelas}
    aria-label={labelSedangLive(x)}
    disabled={!x.tiktok}
    onClick={() => bukaLiveTiktok(x)}
  >
    {children}
  </button>
);

/**
 * Renders an <li>, so it has to sit directly in a list. The children fill the end of the row,
 * where the preview and the full screen show the duration in different ways.
 */
const BarisTonton = ({ x, children }: { x: SedangLive; children: ReactNode }) => (
  <li>
    <TombolTonton x={x} kelas="hp-baris hp-baris-tonton">
      <Cincin x={x} ukuran={46} />
      <span className="hp-baris-teks">
        <b dir="auto">{x.nama}</b>
        <span className="hp-baris-isi">{x.gameNama}</span>
      </span>
      {children}
    </TombolTonton>
  </li>
);

/**
 * The card form: a bare button without an <li>, meant for a plain container rather than a list.
 */
const KartuTonton = ({ x }: { x: SedangLive }) => (
  <TombolTonton x={x} kelas="hp-kartu-tonton">
    <Cincin x={x} ukuran={62}>
      <span className="hp-lencana-live">LIVE</span>
    </Cincin>
    <b dir="auto">{x.nama}</b>
    <small>{x.gameNama}</small>
    <LamaSedangLive mulai={x.mulai} />
  </TombolTonton>
);

const TautanAkun = () => <a href={buatRuteHp('akun')}>{TEKS_HP.aturDiAkun}</a>;

// ---------------------------------------------------------------- on the home screen

export interface PropsCuplikanSedangLive {
  /**
   * Upper limit of the entries shown; fewer appear when fewer are live.
   */
  maks?: number;
  /** Cards beside each other, or rows. */
  gaya?: 'kartu' | 'daftar';
}

/**
 * The preview has three states: a placeholder until the first request settles, a hint when nobody
 * is live, and otherwise the first `maks` entries in the service's order.
 */
export function CuplikanSedangLive({ maks = 3, gaya = 'kartu' }: PropsCuplikanSedangLive) {
  const { items, muat } = pakaiSedangLive();
  // Durations are worked out while rendering, so they need a tick of their own; it is off while
  // the list is empty. The call stands above the early returns because React hooks must run in the
  // same order on each render.
  pakaiDetik(items.length > 0, 60_000);
  if (muat) return <div className="hp-cuplikan-live muat" aria-busy="true" />;
  // Also reached when the first request failed, since a failure ends the loading state with the
  // list still empty.
  if (items.length === 0) {
    return (
      <div className="hp-kartu hp-cuplikan-kosong">
        <img src="./hp/kosong-live.webp" width={64} height={64} alt="" decoding="async" />
        <div>
          <b>{TEKS_HP.sedangLiveKosong}</b>
          <span className="redup">{TEKS_HP.mauTampil}</span> <TautanAkun />
        </div>
      </div>
    );
  }
  // Cut only here: the hook keeps the whole list, and slice copes with a list shorter than `maks`.
  const tampil = items.slice(0, maks);
  if (gaya === 'kartu') {
    return (
      <div className="hp-cuplikan-live">
        {tampil.map((x) => (
          <KartuTonton key={x.akun} x={x} />
        ))}
      </div>
    );
  }
  return (
    <ul className="hp-kartu hp-daftar hp-daftar-live">
      {tampil.map((x) => (
        <BarisTonton key={x.akun} x={x}>
          <span className="hp-jam-live">
            <Ikon name="jam" size={14} />
            {teksLamaLive(detikSejak(x.mulai))}
          </span>
          {x.tiktok && <Ikon name="tautan-luar" size={18} class="hp-baris-panah" />}
        </BarisTonton>
      ))}
    </ul>
  );
}

// ---------------------------------------------------------------- the screen

export function LayarSedangLive() {
  const { items, muat } = pakaiSedangLive();
  // The game picked in the filter, "" for all. It is kept as picked, even when that game drops out
  // of the list.
  const [pilihan, aturPilihan] = useState('');
  pakaiDetik(items.length > 0, 60_000);
  // Taken from the whole list, not the filtered one; otherwise picking a game would remove the
  // other choices.
  const games = daftarGameSedangLive(items);
  // A picked game that nobody plays any more falls back to "all", so the screen doesn't turn empty
  // after a poll. As the pick itself is kept, the filter applies again once the game is back.
  const game = games.some(([id]) => id === pilihan) ? pilihan : '';
  const tampil = saringSedangLive(items, game);
  return (
    <>
      <KepalaHp judul={TEKS_HP.sedangLive} kembali={buatRuteHp('beranda')} />
      <main className="hp-isi">
        <p className="redup">{TEKS_HP.sedangLiveIsiPenuh}</p>
        {games.length > 1 && (
          <CipPilihan
            label={TEKS_HP.sedangLiveSaring}
            pilihan={[['', TEKS_HP.semua], ...games]}
            nilai={game}
            onPilih={aturPilihan}
          />
        )}
        {muat && <MemuatHp />}
        {!muat && tampil.length === 0 && (
          <KosongHp gambar="./hp/kosong-live.webp" judul={TEKS_HP.sedangLiveKosong} isi={TEKS_HP.sedangLiveKosongIsi} />
        )}
        {tampil.length > 0 && (
          <KartuHp judul={TEKS_HP.sedangLiveJumlah(tampil.length)}>
            <ul className="hp-daftar">
              {tampil.map((x) => (
                <BarisTonton key={x.akun} x={x}>
                  <LamaSedangLive mulai={x.mulai} />
                </BarisTonton>
              ))}
            </ul>
          </KartuHp>
        )}
        <p className="hp-mau-tampil">
          {TEKS_HP.mauTampil} <TautanAkun />
        </p>
      </main>
    </>
  );
}

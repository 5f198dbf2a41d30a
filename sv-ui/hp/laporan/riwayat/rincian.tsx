/*
 * Shows one ended live in full: result, key figures, gifts per team, top gifters and what ran or
 * was given most. `RincianLive` loads the live and its gifts separately; the live's row decides
 * whether the page can be drawn, while the gift cards cope with a list that is still loading or
 * has failed. The summary read from the row goes to nearly every part, and the gift list fills in
 * where that summary says nothing. One masking switch serves both the gifter list and the MVP card
 * button.
 */
import '../catatan.css';
import './rincian.css';
import type { ReactNode } from 'react';
import { keRekam } from '../../../../sv-game/shared/bersih/saring';
import { Ikon } from '../../../icons';
import { formatAngka } from '../../../inti/dasar/angka';
import { kartuGameHp } from '../../../inti/katalog/game-hp';
import { cariGiftNama } from '../../../inti/katalog/gift';
import type { InfoGame } from '../../../inti/katalog/katalog-game';
import { pakaiKeadaan } from '../../../inti/toko';
import type { BarisSesi } from '../../../inti/toko/keadaan';
import { pakaiMuatData } from '../../../inti/toko/muat-data';
import { IkonGift } from '../../../kit';
import { LogoGameHp, namaTimGame, TIM_DUA } from '../../../kit/gambar-game';
import { KartuHp, KosongHp, MemuatHp, PilHp, pakaiSamarNama, SakelarSamarNama } from '../../../kit/hp';
import { muatGiftSesi, muatSesi } from '../../../sambungan/live/riwayat';
import { cariGameSesi, hitungDurasiSesi, teksDurasiSingkat } from '../../../sambungan/live/teks-sesi';
import { TEKS_HP } from '../../../teks/teks-hp';
import { DaftarGifter } from '../daftar-gifter';
import { gifterTeratas, giftSering, jumlahGift, teksHasilSesi, ubinAngkaLive } from '../hitung';
import { kataModerasi } from '../samaran';
import { TombolKartuMvp } from '../selesai/tombol-mvp';
import {
  aksiSering,
  angkaAtauKosong,
  angkaRingkas,
  bacaGiftTim,
  labelWaktuSesi,
  type RingkasanSesi,
  ringkasanSesi,
} from '../teks';
import type { MuatGift } from '../tipe';
import { BarisUbin, UbinAngka } from '../ubin-angka';
import { aksiLaporan } from './aksi';

// One ended live in full.

/** The service sends no more gifts of a live than this. */
const GIFT_MAKS = 500;
/**
 * Limits the rows shown, not what is counted: the count of gifters and the check against
 * `GIFT_MAKS` use the whole loaded list.
 */
const GIFTER_TAMPIL = 5;

interface PropsBagian {
  sm: RingkasanSesi;
  /** Game id. */
  gid: string;
}

/**
 * Picture and result are both optional: a game without a card picture gets its logo, and without a
 * result the pill is left out.
 */
function KepalaRincianLive({ row, g, sm }: { row: BarisSesi; g: InfoGame; sm: RingkasanSesi }) {
  const kartu = kartuGameHp(g);
  // An empty id or code falls through to the next, as for `gid` in `RincianLive`. In the score
  // below, the word joiner after the first en dash forbids a line break there.
  const hasil = teksHasilSesi(sm, row.game_id || row.game_code || '');
  return (
    <section className="hp-kartu lap-kepala" aria-label={g.name}>
      {kartu ? <img src={kartu} width={112} height={63} alt="" decoding="async" /> : <LogoGameHp g={g} size={56} />}
      <div>
        <h2>{g.name}</h2>
        <p className="redup">
          {labelWaktuSesi(row.started_at)} <span>· {teksDurasiSingkat(hitungDurasiSesi(row))}</span>
        </p>
        {hasil && (
          <PilHp nada="aksen">
            <Ikon name="piala" size={14} />
            {/* The score stays on one line. */}
            {hasil.replace('–', '–\u2060')}
          </PilHp>
        )}
      </div>
    </section>
  );
}

/**
 * Each bar is its team's share of both together: 30 and 10 gifts give 75% and 25%. The shares are
 * rounded one by one, so 1 and 7 give 13% and 88%, and the widths need not add up to 100.
 */
function KartuGiftTim({ data, gid }: { data: { maju: number; mundur: number }; gid: string }) {
  const { pendek } = namaTimGame(gid);
  // May be 0; the width below then stays at 0% instead of dividing by zero.
  const total = data.maju + data.mundur;
  return (
    <KartuHp kelas="lap-kartu" judul={TEKS_HP.rincianGiftTim}>
      <small className="lap-satuan">{formatAngka(total)} gift</small>
      <ul className="hp-daftar lap-tim">
        {TIM_DUA.map((tim) => (
          <li key={tim} className={tim}>
            <span>{pendek[tim]}</span>
            <i>
              <b style={{ width: `${total ? Math.round((data[tim] / total) * 100) : 0}%` }} />
            </i>
            <span className="angka">{formatAngka(data[tim])}</span>
          </li>
        ))}
      </ul>
    </KartuHp>
  );
}

export interface PropsKartuGifterTeratas extends PropsBagian {
  /**
   * The state of the gift load, not just its list: the card also needs the error and whether data
   * has come.
   */
  q: MuatGift;
  samar: boolean;
  /**
   * Changes the value that `RincianLive` also passes to the MVP card button, so the switch in this
   * card acts on both.
   */
  setSamar: (samar: boolean) => void;
  words: readonly unknown[];
}

function KartuGifterTeratas({ q, sm, gid, samar, setSamar, words }: PropsKartuGifterTeratas) {
  // Takes the first five in the order that `gifterTeratas` gives. A list not yet loaded counts as
  // empty and leads to the text below.
  const teratas = gifterTeratas(q.data ?? []).slice(0, GIFTER_TAMPIL);
  // Infinity stands in for an unknown total, so a list that reaches `GIFT_MAKS` then brings up the
  // note on the limit. With a known total the note appears only if the loaded gifts add up to less
  // than that.
  const semuaGift = angkaAtauKosong(keRekam(sm.stats).gifts) ?? Number.POSITIVE_INFINITY;
  // Seen only when there are no gifters to list: a loaded list means that there were none,
  // otherwise the error is shown, or the loading text while there is no error.
  const keterangan = q.data ? TEKS_HP.rincianGifterKosong : q.error || TEKS_HP.memuat;
  return (
    <KartuHp kelas="lap-kartu" judul={TEKS_HP.rincianGifter}>
      {teratas.length > 0 ? (
        <>
          <small className="lap-satuan">koin</small>
          <DaftarGifter gifter={teratas} {...{ sm, gid, samar, words }}>
            {({ koin }) => (
              <span className="angka ujung">
                {formatAngka(koin)}
                <span className="sr-only"> koin</span>
              </span>
            )}
          </DaftarGifter>
          {q.data!.length >= GIFT_MAKS && jumlahGift(q.data!) < semuaGift && (
            <small className="redup">{TEKS_HP.rincianGiftBatas(formatAngka(GIFT_MAKS))}</small>
          )}
        </>
      ) : (
        <p className="redup">{keterangan}</p>
      )}
      <SakelarSamarNama on={samar} onChange={setSamar} isi={TEKS_HP.samarIsi} />
    </KartuHp>
  );
}

interface PropsBarisSering {
  nama: string;
  n: number;
  /** Its picture. */
  children: ReactNode;
}

/**
 * Shared by actions and gifts, which differ only in the picture that they pass as children.
 */
const BarisSering = ({ nama, n, children }: PropsBarisSering) => (
  <li>
    <span className="lap-sering-ikon">{children}</span>
    <span className="hp-baris-teks">{nama}</span>
    <b className="angka">×{formatAngka(n)}</b>
  </li>
);

function BarisAksi({ gid, kind, n }: { gid: string; kind: string; n: number }) {
  const { nama, gambar, emoji } = aksiLaporan(gid, kind);
  // Used only without a picture. A plain follow has an empty `gambar` and the emoji "➕", so it
  // shows the emoji; an action with neither gets the general icon.
  const ikon = emoji ? <span aria-hidden="true">{emoji}</span> : <Ikon name="aksi" size={24} />;
  return (
    <BarisSering nama={nama} n={n}>
      {gambar ? <img src={gambar} width={32} height={32} alt="" /> : ikon}
    </BarisSering>
  );
}

/** What ran most, or what was given most in a game that does not say. */
function KartuSering({ q, sm, gid }: PropsBagian & { q: MuatGift }) {
  const aksi = aksiSering(sm);
  // Stays empty as soon as there is any action, so the two lists below never mix and the title
  // fits the rows.
  const gift = aksi.length > 0 ? [] : giftSering(q.data ?? []);
  // Also the case while the gifts are loading and the summary names no actions; the card then
  // appears once gifts arrive.
  if (aksi.length + gift.length === 0) return null;
  return (
    <KartuHp judul={aksi.length > 0 ? TEKS_HP.rincianAksiSering : TEKS_HP.rincianGiftSering}>
      <ul className="hp-daftar lap-sering">
        {aksi.map((satu) => (
          <BarisAksi key={satu.kind} gid={gid} {...satu} />
        ))}
        {gift.map(({ nama, jumlah }) => (
          <BarisSering key={nama} nama={nama} n={jumlah}>
            <IkonGift gift={cariGiftNama(nama) ?? { name: nama }} size={32} />
          </BarisSering>
        ))}
      </ul>
    </KartuHp>
  );
}

export function RincianLive({ id }: { id: string }) {
  // Only this load holds back the page. The gifts below may arrive later or fail without hiding
  // the rest.
  const { data: row, error, reload } = pakaiMuatData(() => muatSesi(id), [id]);
  const q: MuatGift = pakaiMuatData(() => muatGiftSesi(id), [id]);
  const [samar, setSamar] = pakaiSamarNama();
  // Like the hooks above, this has to run before the early returns, because React needs the same
  // hooks in the same order on each render.
  const words = pakaiKeadaan(({ docs }) => kataModerasi(docs));
  if (!row) {
    if (!error) return <MemuatHp />;
    // The button reloads the row only; the gifts have a load of their own.
    return (
      <KosongHp pose="bingung" judul={TEKS_HP.rincianTidakAda}>
        <button type="button" className="btn kecil" onClick={reload}>
          {TEKS_HP.cobaLagi}
        </button>
      </KosongHp>
    );
  }
  const g = cariGameSesi(row);
  const gid = row.game_id || row.game_code || '';
  const sm = ringkasanSesi(row);
  const giftTim = bacaGiftTim(sm);
  const { pendukung } = keRekam(sm.stats);
  // The summary's own count comes first, even when it is 0. Without one the gifters in the loaded
  // list are counted, and until that list is there the figure stays undefined.
  const jumlahGifter = angkaAtauKosong(pendukung ?? (q.data && gifterTeratas(q.data).length)) ?? undefined;
  // `tunda` may be missing or null; the count is then 0 and its line is left out.
  const batal = angkaAtauKosong((sm.tunda as { batal?: unknown } | null | undefined)?.batal) ?? 0;
  return (
    <>
      <KepalaRincianLive row={row} g={g} sm={sm} />
      <BarisUbin label={TEKS_HP.rincianAngka}>
        {ubinAngkaLive(row, sm, jumlahGifter).map(({ key, nilai, label }) => (
          <UbinAngka key={key} angka={angkaRingkas(nilai)} label={label} />
        ))}
      </BarisUbin>
      {giftTim && <KartuGiftTim data={giftTim} gid={gid} />}
      <KartuGifterTeratas {...{ q, sm, gid, samar, setSamar, words }} />
      <KartuSering q={q} sm={sm} gid={gid} />
      {batal > 0 && <small className="redup">{TEKS_HP.selesaiTundaBatal(formatAngka(batal))}</small>}
      {row.end_reason === 'hp_terputus' && <p className="lap-awas">{TEKS_HP.hpTerputus}</p>}
      <TombolKartuMvp {...{ q, g, row, samar, words }} />
    </>
  );
}

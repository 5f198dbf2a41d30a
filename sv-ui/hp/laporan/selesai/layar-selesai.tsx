/*
 * Draws the page that follows a finished live, or the detail page of a live when `rinci` is set.
 * The end page starts from the `lastEnded` message in the store and turns to the stored record
 * once `muatSesi` has delivered it, so its title and links stand before anything is loaded.
 * Length, gift count and score are worked out from whichever of the two is there. The parsed
 * summary and the game id also go to the card of top gifters, which loads its gifts separately.
 */
import '../catatan.css';
import './selesai.css';
import { Ikon, Maskot } from '../../../icons';
import { formatAngka } from '../../../inti/dasar/angka';
import { buatRuteHp, ruteKembali } from '../../../inti/rute';
import { pakaiKeadaan } from '../../../inti/toko';
import { pakaiMuatData } from '../../../inti/toko/muat-data';
import { LogoGameHp } from '../../../kit/gambar-game';
import { KartuHp, KepalaHp, pakaiSamarNama } from '../../../kit/hp';
import { muatGiftSesi, muatSesi } from '../../../sambungan/live/riwayat';
import { cariGameSesi, hitungDurasiSesi } from '../../../sambungan/live/teks-sesi';
import { TEKS_HP } from '../../../teks/teks-hp';
import { DaftarGifter } from '../daftar-gifter';
import { pendukungTeratas, skorHostSesi, teksAlasanSelesai } from '../hitung';
import { RincianLive } from '../riwayat/rincian';
import { kataModerasi } from '../samaran';
import { angkaDurasi, type RingkasanSesi, ringkasanSesi } from '../teks';
import type { MuatGift } from '../tipe';
import { BarisUbin, UbinAngka } from '../ubin-angka';

export interface PropsKartuPendukungTeratas {
  id: string;
  sm: RingkasanSesi;
  /** Game id. */
  gid: string;
}

/** The three viewers who gave most; nothing while they are not known. */
function KartuPendukungTeratas({ id, sm, gid }: PropsKartuPendukungTeratas) {
  // Until the gifts arrive `data` is empty, so the card is left out and the rest of the page does
  // not wait for it.
  const { data }: MuatGift = pakaiMuatData(() => muatGiftSesi(id), [id]);
  const [samar] = pakaiSamarNama();
  const words = pakaiKeadaan(({ docs }) => kataModerasi(docs));
  const teratas = pendukungTeratas(data ?? []);
  if (teratas.length === 0) return null;
  return (
    <KartuHp judul={TEKS_HP.selesaiPendukung}>
      <DaftarGifter gifter={teratas} {...{ sm, gid, samar, words }} />
    </KartuHp>
  );
}

/** What the streamer sees right after a live. Until its record is there, the end message of the live has to do. */
function LayarSelesaiLive({ id }: { id: string }) {
  // The store holds one end message only. It counts here just when its id matches, or the page of
  // another live would show the wrong numbers and reason. Ids are compared as text because `id` is
  // a string.
  const terakhir = pakaiKeadaan(({ lastEnded }) => (String(lastEnded?.id) === id ? lastEnded : null));
  const { data: baris } = pakaiMuatData(() => muatSesi(id), [id]);
  // A record may exist before its summary does; the message then still supplies the summary. With
  // neither, `ringkasanSesi` gives an empty object, so `sm` can be read without a check.
  const sm = ringkasanSesi(baris?.summary ? baris : terakhir);
  const game = baris && cariGameSesi(baris);
  const gid = baris?.game_id || baris?.game_code || '';
  // A summary's `durationS` of 3723 becomes 62 whole minutes and is shown as "1:02" over
  // "jam:menit". A missing or unreadable one counts as 0.
  const lama = angkaDurasi(baris ? hitungDurasiSesi(baris) : Number(sm.durationS) || 0);
  // The record's own count wins as soon as there is a record, even while `sm` still comes from the
  // message.
  const gift = baris ? baris.gifts : (sm.stats as { gifts?: unknown } | null | undefined)?.gifts;
  // Only the record tells the game, and with it the names of the teams.
  const skor = gid ? skorHostSesi(sm, gid) : null;
  const alasan = teksAlasanSelesai(terakhir?.reason ?? '');
  return (
    <main className="hp-isi lap-selesai">
      <header>
        {game?.tulisan && <img src={game.tulisan} alt={game.name} decoding="async" />}
        {game && !game.tulisan && <LogoGameHp g={game} size={64} besar />}
        {!game && <Maskot pose="rayakan" size={96} segera />}
        <h1>{TEKS_HP.selesaiJudul}</h1>
        <p>{TEKS_HP.selesaiSeru}</p>
      </header>
      <BarisUbin>
        <UbinAngka angka={lama.angka} label={lama.satuan} />
        <UbinAngka angka={formatAngka(gift)} label="gift" />
        {skor && <UbinAngka angka={skor.angka} label={skor.satuan} />}
      </BarisUbin>
      <KartuPendukungTeratas id={id} sm={sm} gid={gid} />
      <p className="lap-awas">
        <Ikon name="peringatan" size={20} />
        <span>
          {TEKS_HP.selesaiIngatTiktok}
          {alasan && ` ${alasan}`}
        </span>
      </p>
      <footer>
        <a className="btn" href={buatRuteHp('riwayat', id)}>
          {TEKS_HP.selesaiLihatRincian}
        </a>
        <a className="btn utama besar" href={buatRuteHp('beranda')}>
          {TEKS_HP.selesaiKeBeranda}
        </a>
      </footer>
    </main>
  );
}

export function LayarRincianLive({ id }: { id: string }) {
  const baruSelesai = pakaiKeadaan(({ lastEnded }) => String(lastEnded?.id ?? ''));
  return (
    <>
      <KepalaHp judul={TEKS_HP.rincianJudul} kembali={ruteKembali({ layar: 'riwayat', id }, { baruSelesai })} />
      <main className="hp-isi lap-rincian">
        <RincianLive key={id} id={id} />
      </main>
    </>
  );
}

/**
 * The key mounts the end page anew for another id, so nothing loaded for the previous live stays
 * on it. The detail page does the same one level down, on `RincianLive`.
 */
export const RuteSelesai = ({ id, rinci = false }: { id: string; rinci?: boolean }) =>
  rinci ? <LayarRincianLive id={id} /> : <LayarSelesaiLive key={id} id={id} />;

import { koinDonasi } from '../../sv-game/shared/aturan/papan-gift';
import { sebutUji } from '../../sv-game/shared/aturan/penonton';
import type { DataPenonton, EventLive } from '../../sv-game/shared/live/event';
import { adaModulRoblox } from '../../sv-game/shared/roblox';
import type { PenyaringKata } from '../../sv-game/shared/saring-kata';
import type { LayananRoblox } from '../roblox';
import type { LayananSetelan } from '../setelan';
import type { Siaran } from '../siaran';
import { cariAturan, cariGame } from './daftar-game';
import type { Go } from './go';
import { type AksiLive, adalahAksi, namaAksi, type PesanLive } from './keadaan';
import { bersihkanEvent } from './masukan';
import type { Pengirim } from './pengirim';
import { ditolak } from './putusan';
import { ditahan, type Live } from './sesi';

const TAUTAN = /\b(?:https?:\/\/|www\.|[a-z0-9-]{1,63}\.(?:com|net|org|id|co|me|ly|gg|io|tv|xyz|link|site)\b)\S*/gi;

/** Names stand on the broadcast like comments. The control app reads the real one. */
function samarkanNama(user: DataPenonton, { samarkan }: PenyaringKata) {
  const { handle, name } = user;
  user.name = samarkan(name);
  if (user.name !== name) user.asli = { handle, name };
}

/** A test pushes like the real thing, but nobody joins by it. */
function sebagaiUji(pesan: PesanLive): PesanLive[] {
  if (pesan.t === 'tn_tim' || pesan.t === 'rb_ikut') return [];
  return [pesan.t === 'rb_aksi' ? { ...pesan, koin: 0, sisaKoin: undefined, uji: true } : pesan];
}

/** Takes one event of a reader or of the simulator into a live, and tells the pages what follows from it. */
export function buatPenerima(
  siaran: Siaran,
  setelan: LayananSetelan,
  pengirim: Pengirim,
  roblox: LayananRoblox,
  go: Go,
) {
  /** The gifts of an event that are new, with their coins; null when it was handled before. */
  function hitungGift({ pelacak, catatan }: Live, e: EventLive, kini: number): EventLive | null {
    if (e.t !== 'gift') return pelacak.baru(e, kini) ? e : null;
    const hasil = pelacak.gift(e, kini);
    if (hasil?.run === 0 && hasil.akhir) catatan.tambah({ b: 'tutup', at: kini, e });
    if (!hasil?.run) return null;
    const unit = e.unit || setelan.hargaGift(e.giftId, e.gift);
    const { run, repeat, first, k } = hasil;
    return { ...e, run, repeat, first, streakId: k.id, unit, koin: unit * run };
  }

  /**
   * The viewer under the name that the game knows, and that name when it is a new one: a word that the streamer has
   * forbidden since then ends the old one. No game ranks the name of a test.
   */
  function sebut({ keadaan: { sebutan } }: Live, user: DataPenonton, { samarkan }: PenyaringKata, uji: boolean) {
    if (uji) return { user: { ...user, name: sebutUji(user.name) } };
    const lama = sebutan.ambil(user.id);
    // The viewer's own name has just passed the filter, which is most of an event's work.
    if (lama && (lama === user.name || samarkan(lama) === lama)) return { user: { ...user, name: lama } };
    const name = sebutan.buat(user.name);
    return { user: { ...user, name }, baru: name };
  }

  /** The coins that a donation counts for in the game, whatever its keyword buys. */
  function nilaiDonasi({ sesi: { akun, gameId } }: Live, { t, rp = 0 }: EventLive) {
    if (t !== 'donasi' || rp < setelan.donasi(akun).minEffectRp) return undefined;
    const { rpKoin } = adaModulRoblox(gameId)
      ? setelan.caraRoblox(akun, gameId)
      : (setelan.main(akun, gameId)?.gabung ?? {});
    return rpKoin && koinDonasi(rp, rpKoin);
  }

  function putuskan(live: Live, e: EventLive, kini: number): PesanLive[] {
    const { akun, gameId } = live.sesi;
    const main = setelan.main(akun, gameId);
    if (!main || !e.user) return [];
    const isi = { main, moderasi: setelan.moderasi(akun), donasi: setelan.donasi(akun) };
    const game = live.putuskan(isi, e, kini);
    const saat = e.t === 'gift' && cariAturan(gameId)?.koinPenonton;
    if (!saat) return game;
    const kt = { t: 'tn_kt' as const, by: e.user.name, kt: live.keadaan.koinPenonton(e.user.id) + (e.koin ?? 0) };
    // Before the action, the gift's own card shows the level that it has earned.
    return saat === 'sesudah'
      ? [...game, kt]
      : [...game.filter((pesan) => !adalahAksi(pesan)), kt, ...game.filter(adalahAksi)];
  }

  /** Comments that the game shows stand on the broadcast, so they pass the word filter. */
  function tampilkanKomentar(live: Live, { msgId, text = '' }: EventLive, user: DataPenonton) {
    const { akun, gameId, asal } = live.sesi;
    const anggota = live.keadaan.anggota.get(user.id);
    const pesan: PesanLive[] = [];
    // On the phone the game itself shows the comments: viewers see nothing but its screen.
    if (asal === 'hp') pesan.push({ t: 'tn_chat', id: msgId, nama: user.name, teks: text });
    const dariAnggota = anggota && !ditahan(live) && cariAturan(gameId)?.komentar?.(anggota, text);
    if (dariAnggota) pesan.push(dariAnggota);
    if (pesan.length > 0 && !live.penyaring(setelan.moderasi(akun).words).ada(text)) pengirim.kirim(live, pesan);
  }

  /** How the control app shows and reads a donation. The game has taken its words from the message before. */
  function umumkanDonasi({ sesi: { akun }, penyaring }: Live, { status, text = '', rp = 0 }: EventLive) {
    const { alert, tts, filter, minEffectRp } = setelan.donasi(akun);
    const cara = { alert, tts, status: status === 'charged' && rp < minEffectRp ? 'alert' : status };
    if (!filter) return cara;
    return { ...cara, text: penyaring(setelan.moderasi(akun).words).samarkan(text.replace(TAUTAN, '[tautan]')) };
  }

  /** What the game does with an event, by its actions' names. */
  function sebutEfek({ sesi }: Live, game: PesanLive[]): string {
    const label = (aksi: AksiLive) => cariGame(sesi.gameId)?.aksi(namaAksi(aksi))?.label ?? aksi.kind;
    // A gift that is short of an action, and one that waits for its game in Roblox, has no effect yet.
    const menunggu = adaModulRoblox(sesi.gameId) && !roblox.tersambung(sesi.akun) ? ' (menunggu Roblox)' : '';
    const aksi = game.filter(adalahAksi).filter(({ n }) => Number(n) > 0);
    return aksi.map((satu) => label(satu) + menunggu).join(', ') || 'tanpa efek';
  }

  function kabariGift({ sesi }: Live, e: EventLive, user: DataPenonton, fx: string, at: number) {
    const { src = '', gift = '', repeat = 0, koin = 0, status = '' } = e;
    const row = { at, src, who: user.name, handle: user.handle, gift, repeat, koin, status, fx, flags: [] };
    siaran.kirimKontrol(sesi.akun, { t: 'feed', row });
    siaran.kirimKontrol(sesi.akun, { t: 'combo', user: user.name, gift, repeat });
  }

  /** Answers what the game does with it; nothing when it was taken in before or refused. */
  return function terima(live: Live, masuk: unknown, uji = false): string | undefined {
    const kini = live.jam();
    const { akun, gameId } = live.sesi;
    const moderasi = setelan.moderasi(akun);
    const mentah = bersihkanEvent(masuk);
    const baru = mentah && !ditolak(moderasi, mentah) && hitungGift(live, mentah, kini);
    if (!baru) return undefined;
    const penyaring = live.penyaring(moderasi.words);
    if (baru.user) samarkanNama(baru.user, penyaring);
    const e: EventLive = { ...baru, at: baru.at ?? kini, src: baru.src ?? 'tiktok', status: uji ? 'test' : 'charged' };
    const sebutan = e.user && sebut(live, e.user, penyaring, uji);
    /** The event as the game is told of it. */
    const tampil: EventLive = { ...e, user: sebutan?.user };
    const semua = adaModulRoblox(gameId) ? roblox.putuskan(live, gameId, tampil, kini) : putuskan(live, tampil, kini);
    const game = uji ? semua.flatMap(sebagaiUji) : semua;
    if (e.t === 'donasi') Object.assign(e, umumkanDonasi(live, e));
    const memilih = go.cocok(live, e);
    if (memilih && tampil.user && !live.keadaan.anggota.has(tampil.user.id) && game.length === 0) {
      const { maju, mundur } = live.keadaan.tim;
      const { id, name: nama, avatar: av } = tampil.user;
      game.push({ t: 'tn_tim', baru: { id, nama, av, tim: maju.n < mundur.n ? 'maju' : 'mundur', cara: 'otomatis' } });
    }
    const masukTim = game.find((pesan) => pesan.t === 'tn_tim');
    if (e.user) e.user.team = masukTim?.baru?.tim ?? live.keadaan.anggota.get(e.user.id)?.tim ?? '';
    if (e.user && e.t === 'chat') e.user.rank ||= live.keadaan.peringkat(e.user.id);

    const disebut = game.length > 0 || e.t === 'chat';
    const { ev } = pengirim.jalankan(live, {
      ...{ b: 'ev', at: kini, e, game, sebutan: disebut ? sebutan?.baru : undefined },
      koin: nilaiDonasi(live, e),
    });
    if (adaModulRoblox(gameId)) roblox.teruskan(live, gameId, e, game);
    const pemilih = memilih && e.user && live.keadaan.anggota.get(e.user.id);
    if (pemilih) go.hitung(live, pemilih.tim);
    if (e.t === 'viewers') siaran.kirimKontrol(akun, { t: 'viewers', count: e.count ?? 0 });
    if (ev) siaran.kirimKontrol(akun, { t: 'ev', seq: ev.no, e });
    if (e.t === 'chat' && tampil.user) tampilkanKomentar(live, e, tampil.user);
    const fx = sebutEfek(live, game);
    if (e.t === 'gift' && e.user) kabariGift(live, e, e.user, fx, kini);
    return fx;
  };
}

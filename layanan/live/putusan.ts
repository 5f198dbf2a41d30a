import { putuskanGabung, timDariKomentar } from '../../sv-game/shared/aturan/penonton';
import type { DataPenonton, EventLive } from '../../sv-game/shared/live/event';
import type { Tim } from '../../sv-game/shared/tim';
import type { Aksi, AturanGame } from './aturan-game';
import type { KeadaanLive, PesanGame } from './keadaan';

export interface Moderasi {
  users: string[];
  words: string[];
  perUserMax: number;
  perUserSec: number;
}

export interface SetelanDonasi {
  minEffectRp: number;
  maksJalan: number;
}

const GRATIS = ['chat', 'like', 'follow', 'share'];

/** Listed viewers cannot comment, like, follow or share; their gifts always count. */
export function ditolak({ users, words }: Moderasi, { t, user, text = '' }: EventLive) {
  if (!GRATIS.includes(t)) return false;
  const nama = user?.handle.toLowerCase().replace(/^@/, '');
  if (nama && users.includes(nama)) return true;
  const kata = ` ${text.toLowerCase().replace(/[^\p{L}\p{N}]+/gu, ' ')} `;
  return t === 'chat' && words.some((satu) => kata.includes(` ${satu.toLowerCase()} `));
}

/**
 * Turns one event of the live into messages for the game, with the streamer's settings. It changes nothing: the caller
 * writes the result into the live's log, from which the state follows.
 */
export function buatPemutus() {
  let detikLike = 0;
  let like = { maju: 0, mundur: 0 };
  const gratis = new Map<string, number[]>();

  /** A viewer's free actions within the window that the streamer set. */
  function bolehGratis({ perUserMax, perUserSec }: Moderasi, { id }: DataPenonton, kini: number) {
    if (perUserMax <= 0) return true;
    const baru = (gratis.get(id) ?? []).filter((pada) => kini - pada < perUserSec * 1000);
    const boleh = baru.length < perUserMax;
    gratis.set(id, boleh ? [...baru, kini] : baru);
    return boleh;
  }

  function batasiLike(tim: Tim, banyak: number, batas: number, kini: number) {
    const detik = Math.floor(kini / 1000);
    if (detik !== detikLike) {
      detikLike = detik;
      like = { maju: 0, mundur: 0 };
    }
    const boleh = Math.min(banyak, batas - like[tim]);
    like[tim] += Math.max(0, boleh);
    return boleh;
  }

  return function putuskan<S>(
    keadaan: KeadaanLive,
    aturan: AturanGame<S>,
    setelan: S,
    moderasi: Moderasi,
    donasi: SetelanDonasi,
    e: EventLive,
    kini: number,
  ): PesanGame[] {
    const { user } = e;
    if (!user) return [];
    const gabung = aturan.gabung(setelan);
    const batas = aturan.batas(setelan);
    const lama = keadaan.anggota.get(user.id);
    const hasil: PesanGame[] = [];

    function masuk(tim: Tim, cara: string): Tim {
      const putusan = putuskanGabung(lama ?? null, tim, cara);
      const terlaluCepat = cara === 'komentar' && lama && kini - lama.t < gabung.pindahJeda * 1000;
      if (putusan === 'gabung' || (putusan === 'pindah' && !terlaluCepat)) {
        const { id, name, avatar } = user as DataPenonton;
        const baru = { id, nama: name, av: avatar, tim, cara: putusan === 'pindah' ? 'pindah' : cara };
        hasil.push({ t: 'tn_tim', baru });
        return tim;
      }
      return lama?.tim ?? tim;
    }

    function timSendiri(): Tim {
      if (lama) return lama.tim;
      const { maju, mundur } = keadaan.tim;
      return masuk(maju.n < mundur.n ? 'maju' : 'mundur', 'otomatis');
    }

    function kirim(aksi: Aksi[], tim: Tim, kali = 1) {
      for (const { n = 1, ...satu } of aksi) {
        hasil.push({ t: 'tn_aksi', ...satu, n: n * kali, by: user?.name, av: user?.avatar, tp: tim });
      }
    }

    switch (e.t) {
      case 'chat': {
        const tim = gabung.komentar ? timDariKomentar(e.text, gabung) : '';
        if (tim) masuk(tim, 'komentar');
        break;
      }
      case 'gift': {
        const sendiri = aturan.timGift(setelan, e);
        const tim = sendiri ? masuk(sendiri, 'gift') : timSendiri();
        if (e.run) kirim(aturan.gift(setelan, e, tim), tim, e.run);
        break;
      }
      case 'like': {
        if (!gabung.like) break;
        const sebelum = keadaan.suka.get(user.id) ?? 0;
        const kali = (n: number) => Math.floor(n / gabung.likeTiap);
        const penuh = kali(sebelum + (e.count ?? 1)) - kali(sebelum);
        if (penuh < 1) break;
        const tim = timSendiri();
        const dorongan = batasiLike(tim, penuh, batas.likeMaksDtk, kini);
        if (dorongan > 0 && bolehGratis(moderasi, user, kini)) kirim(aturan.like(setelan, dorongan, tim), tim);
        break;
      }
      case 'follow':
      case 'share': {
        const jeda = kini - (keadaan.bagikan.get(user.id) ?? Number.NEGATIVE_INFINITY);
        const sudah =
          e.t === 'follow' ? batas.followSekali && keadaan.ikuti.has(user.id) : jeda < batas.shareJeda * 1000;
        if (!gabung[e.t].on || sudah || !bolehGratis(moderasi, user, kini)) break;
        const tim = timSendiri();
        kirim(aturan.gratis(setelan, e.t, tim), tim);
        break;
      }
      case 'donasi': {
        const rp = e.rp ?? 0;
        if (rp < donasi.minEffectRp) break;
        const kode = aturan.kodeDonasi?.(setelan, e);
        const pilihan = gabung.donasiKata && kataDalam(e.text, gabung);
        const tim = kode?.tim ?? (pilihan ? masuk(pilihan, 'donasi') : timSendiri());
        for (const satu of kode?.aksi ?? []) kirim([{ ...satu, n: Math.min(donasi.maksJalan, satu.n ?? 1) }], tim);
        const koin = Math.floor((kode?.sisaRp ?? rp) / Math.max(1, gabung.rpKoin));
        if (koin > 0) kirim(aturan.donasi(setelan, koin, tim), tim);
      }
    }
    return hasil;
  };
}

/** The team whose join word stands in a donation's message; "" for none or both. */
function kataDalam(text: string | undefined, { kataMaju, kataMundur }: { kataMaju: string; kataMundur: string }) {
  const kata = (text ?? '').split(/\s+/).map((satu) => timDariKomentar(satu, { kataMaju, kataMundur }));
  const [maju, mundur] = [kata.includes('maju'), kata.includes('mundur')];
  return maju === mundur ? '' : maju ? 'maju' : 'mundur';
}

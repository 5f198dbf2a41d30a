// Routes of the phone app, for its screens. How an address is read and guarded stands in inti/rute.

export { buatRuteHp, type NamaLayarHp, type RuteHp, ruteKembali, type TabAturGame, uraiRuteHp } from '../inti/rute';
export { bukaRute, gantiRute, pakaiHash, ruteHpSekarang } from '../kit/hp/navigasi';

/** Colours with a meaning; the style sheet has a class `nada-…` for each. */
export type NadaHp =
  | 'aksen'
  | 'ok'
  | 'hijau'
  | 'awas'
  | 'tunggu'
  | 'kuning'
  | 'emas'
  | 'bahaya'
  | 'merah'
  | 'info'
  | 'biru'
  | 'pink'
  | 'ungu'
  | 'redup'
  | 'abu'
  | 'live';

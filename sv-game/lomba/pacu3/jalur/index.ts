// The two boats in the race: who sits in them, how they move, and their passes of the frame.

export { dengarReaksiAwakPacu3, perbaruiAwakPacu3 } from './awak';
export { gambarJalurSainganPacu3, gambarJalurTuanPacu3 } from './gambar';
export { dudukkanPendayungPacu3 } from './kursi';

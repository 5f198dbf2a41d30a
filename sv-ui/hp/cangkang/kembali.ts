// The hardware back button closes what lies on top first: the shell asks this stack before it follows the route.

export { jalankanKembali, pakaiPenanganKembali } from '../../kit/hp/navigasi';

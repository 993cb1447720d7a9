import { Navbar } from '@/ui/navbar/Navbar';

/** For the `header` of screens from SM up. */
export const renderNavbar = () => <Navbar />;

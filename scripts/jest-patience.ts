import { configure } from '@testing-library/react';

// A busy machine is slow, which is not the app's fault.
configure({ asyncUtilTimeout: 8_000 });

// Screens arrive when they are opened, the layouts around them with the first script.
const layouts = require.context('./app', true, /_layout\.tsx$/, 'sync');

// The outermost layout is loaded before the router, so that its requests run while the rest starts.
layouts('./_layout.tsx');

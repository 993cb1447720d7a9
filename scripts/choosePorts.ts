import { once } from 'node:events';
import { createServer } from 'node:net';

type Ports = Record<'PORT' | 'SANDBOX_PORT', number>;

/** Gives the ports that the environment names, or else the usual ones. Ends the program when a port is taken. */
export async function choosePorts(usual: Ports, command: string): Promise<Ports> {
  const ports = { ...usual };
  const probes = [];
  for (const name of ['PORT', 'SANDBOX_PORT'] as const) {
    const wanted = process.env[name] || usual[name];
    ports[name] = Number(wanted);
    const probe = createServer();
    try {
      await once(probe.listen(ports[name]), 'listening');
    } catch (error) {
      const isTaken = (error as NodeJS.ErrnoException).code === 'EADDRINUSE';
      console.error(
        `Port ${wanted} ${isTaken ? 'is taken' : "can't be used"}. Choose another one: ${name}=${usual[name] + 1} ${command}`,
      );
      process.exit(1);
    }
    // Both probes stay open until the end, so that they can't find the same port.
    probes.push(probe);
  }
  await Promise.all(probes.map((probe) => once(probe.close(), 'close')));
  return ports;
}

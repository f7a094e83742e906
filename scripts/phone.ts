import { networkInterfaces } from 'node:os';
import { launchForPhones } from './launch';

/** The network interfaces of virtual machines, containers and tunnels, which no phone can reach. */
const VIRTUAL = /^(docker|br-|bridge|veth|virbr|vmnet|vbox|utun|tun|tap|wg|tailscale|zt)|vEthernet|Virtual|VMware/i;
const PRIVATE = /^(192\.168|10|172\.(1[6-9]|2\d|3[01]))\./;

/**
 * Returns this computer's private address. Public ones are left out, so that the sample accounts can't be reached from the
 * internet by accident.
 */
function localAddress(): string | undefined {
  return Object.entries(networkInterfaces())
    .filter(([name]) => !VIRTUAL.test(name))
    .flatMap(([, addresses]) => addresses ?? [])
    .find(({ family, address }) => family === 'IPv4' && PRIVATE.test(address))?.address;
}

const host = process.env.PHONE_HOST || localAddress();
if (!host) {
  console.error(
    'This computer has no address in a local network. Name one in front of the command: PHONE_HOST=192.168.1.20',
  );
  process.exit(1);
}

launchForPhones(
  host,
  (backend) => `
    Back end   ${backend}
               While this runs, everybody in your network can reach it and its sample accounts.
               Not this computer's address? Put PHONE_HOST=… in front of the command.

    Phone      Install Expo Go as the README says, join the same network and scan the code below.
    Sign in    sample@example.com or new@example.com, with the password sample
  `,
);

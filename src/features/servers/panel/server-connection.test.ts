import { expect, test } from 'vitest'
import { serverConnection } from './server-connection.ts'

test.each([
  [null, '192.0.2.10', 'ssh root@192.0.2.10'],
  ['ubuntu', '255.1.0.99', 'ssh ubuntu@255.1.0.99'],
  ['Administrator', '192.0.2.10', '192.0.2.10:3389'],
  ['administrator', '192.0.2.10', 'ssh administrator@192.0.2.10'],
  ['-oProxyCommand=x', '192.0.2.10', null],
  ['root;reboot', '192.0.2.10', null],
  ['root', '192.0.2.10;reboot', null],
  ['root', '192.0.2.256', null],
  ['root', '192.0.2.1.', null],
  ['root', 'evil.example', null],
])('for the user %s at %s a terminal is offered: %s', (user, address, command) => {
  expect(serverConnection(user, address).command).toBe(command)
})

#pragma once

// Whoever finds no connection asks the game server something that needs no session. `WebTransfer::LastReply` tells then
// whether it is the line that is lost, or a server alone that is out of reach.
void CheckLine();

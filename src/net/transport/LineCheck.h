#pragma once

// Whoever finds no connection asks the game server something that needs no session, and the media server for a small
// file. `WebTransfer::LastReply` tells then whether it is the line that is lost, or a server alone that is out of
// reach.
void CheckLine();

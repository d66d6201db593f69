#pragma once

// Called when a request finds no connection. Sends the game server a request that needs no session, and loads a small
// file from the media server: `WebTransfer::LastReply` then shows whether the connection is lost or only one server is
// unreachable.
void CheckConnection();

#include "multiplayer/lobby/LobbyTest.h"

namespace {
using Mode = TopMenuPlayEntryMode;

struct HostLobby : LobbyTest {};
}  // namespace

TEST_F(HostLobby, FillsItsPlacesAndTeesOff) {
  Arrive();
  CreateGame(Mode::StrokePlayMP);
  auto* card = AwaitFreeCard();
  Look("lobby-host");
  EXPECT_FALSE(CanTeeOff());

  Press(card->friendsButton->gameObject);
  auto* friends = Await<GameModeInvitePlayersPanel>();
  RunUntil([&] { return !friends->AllInvitees().empty(); });
  Look("lobby-friends");
  Press(friends->AllInvitees().front()->FindInChildren<GameModeInviteeEntry>()->inviteButton->gameObject);
  Pass(1);
  Photograph("lobby-invited");
  RunUntil([&] { return CanTeeOff(); });
  Look("lobby-ready");

  TeeOff();
  ExpectGameBegins();
}

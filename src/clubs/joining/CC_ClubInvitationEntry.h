/*
 * Declares a row that displays a pending club and also carries what its user needs to act on a
 * click. The row doesn't react to its buttons itself.
 */
#pragma once
#include "engine/data/Guid.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/TemplateParts.h"

struct CountryClubData;

// A club that has invited the player, or that the player has asked to join.
class CC_ClubInvitationEntry final : public TemplateParts {
 public:
  enum class Kind { Invitation, Request };
  void Init(const Guid& inviteId, const CountryClubData& club, Kind kind);

  // Identifies the invitation or request in the answer to the server.
  Guid inviteCode;
  // Together with clubName, this is written to the player's data once an invitation is accepted.
  std::int32_t csClubId = 0;
  std::string clubName;

  Part<Button> joinButton{this, "joinButton"};
  Part<Button> denyButton{this, "denyButton"};
  Part<Button> cancelRequestButton{this, "cancelRequestButton"};

 private:
  Part<Label> clubTitle{this, "clubTitle"};
  Part<Label> playerNameLabel{this, "playerNameLabel"};
  Part<Label> clubLevelLabel{this, "clubLevelLabel"};
  Part<Label> cancelRequestButtonLabel{this, "cancelRequestButtonLabel"};
  Part<TextureWidget> profilePicture{this, "profilePicture"};
  Part<GameObject> clubInvitationsParent{this, "clubInvitationsParent"};
  Part<GameObject> requestsParent{this, "requestsParent"};
  Part<GameObject> pendingStatusParent{this, "pendingStatusParent"};
};

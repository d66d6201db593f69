/*
 * Declares the list panel, which owns both the rows and the click listener that its command waits
 * on.
 */
#pragma once
#include "avatar/wardrobe/cards/AvatarProfileInventoryEntry.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "multiplayer/hud/EnableStateOnMultiplayer.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

// The list of worn apparel in a player's profile.
class ApparelProfilePanel final : public BasePanel {
 public:
  // Made once and kept for the panel's lifetime; UpdateEntries only changes what is attached, so a
  // waiting command needn't fetch it again.
  const Ref<ClickListener> clicks = New<ClickListener>();  // on the buttons of the rows

  void UpdateEntries(const Player& player);

 private:
  Part<GameObject> apparelProfileEntryPrefab{this, "apparelProfileEntryPrefab"}, apparelGrid{this, "apparelGrid"};
  Part<ScrollView> apparelScroll{this, "apparelScroll"};
  Part<EnableStateOnMultiplayer> roomForCountdown{this, "roomForCountdown"};
  std::vector<Ref<AvatarProfileInventoryEntry>> itemEntries;
};

Ref<ApparelProfilePanel> CreateApparelProfilePanel();

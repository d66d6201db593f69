/*
 * Shows the name of an inventory entry with two logos. UpdateView lets Describe set the name and
 * the two logo paths, then loads the logos from those paths and shortens the name. The paths are
 * members, so they last from one update to the next.
 */
#include "shop/equipment/bag/EquipmentBannerPanel.h"

#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/ui/motion/Tweens.h"
#include "shop/equipment/BagDef.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/ClubDef.h"
#include "ui/PanelLogic.h"

PANEL(CreateEquipmentBannerPanel, EquipmentBannerPanel, "Equipment/EquipmentBannerPanel", BaseWidth)

void EquipmentBannerPanel::UpdateView(const PlayerInventory::Entry& entry) {
  if (entry) Describe(*entry);
  ImageLoader::Load(this, MediaProvider::GetMediaUrl(brandUrl), brandLogo);
  ImageLoader::Load(this, MediaProvider::GetMediaUrl(modelUrl), modelLogo);
  // Must follow Describe, because it shortens the text that the label holds at this moment.
  PanelLogic::AbbreviateLabelString(*itemName, false, "...");
}

void EquipmentBannerPanel::Describe(const PlayerInventory::InventoryData& entry) {
  const auto show = [this](const std::string& name, const EquipmentDef::IconDisplay& display) {
    itemName->SetText(name);
    brandUrl = display.brandMakeIconUrl;
    modelUrl = display.brandModelIconUrl;
  };
  // The definition is part of each condition. An entry without one matches no branch, so the name
  // and logos of the previous entry stay.
  if (const auto* club = dynamic_cast<const PlayerInventory::ClubData*>(&entry); club && club->clubDef) {
    // Clubs of the class "Iron" show their id, the others the name from the definition.
    show(club->clubDef->clubClass == "Iron" ? club->id : club->clubDef->Name(), club->clubDef->inventoryDisplay);
  } else if (const auto* bag = dynamic_cast<const PlayerInventory::BagData*>(&entry); bag && bag->bagDef) {
    show(bag->bagDef->Name(), bag->bagDef->inventoryDisplay);
  } else if (const auto* ball = dynamic_cast<const PlayerInventory::BallData*>(&entry); ball && ball->ballSetDef) {
    show(ball->ballSetDef->Name(), ball->ballSetDef->inventoryDisplay);
    // Must come after show, which overwrites modelUrl. A ball with no model logo gets this picture
    // instead of an empty path.
    if (modelUrl.empty()) modelUrl = "assets/sprites/equipment/ball_default_IN.png";
  }
}

void EquipmentBannerPanel::PositionPanel(bool toTheRight) {
  TweenPosition::Begin(bannerImageParent, 0.25F, {toTheRight ? 200.0F : 48.0F, -10, 0});
}

void EquipmentBannerPanel::Destroyed() { ImageLoader::Remove(this); }

#pragma once
#include "engine/input/PressKey.h"
#include "engine/ui/touch/UiInput.h"
#include "net/api/equipment/GetInventoryRequest.h"
#include "play/RoundTest.h"
#include "shop/equipment/EquipmentItem.h"
#include "state/player/PlayerLogic.h"

struct ClubItem;

struct EquipmentTest : RoundTest {
  static constexpr const char *kDriver = "Jex_08_01_Driver10.5", *kGaleDriver = "JEX_12_01_Driver";
  static constexpr const char* kRentedWedge = "JEX_14_01_LW";

  static Player& Me() { return *PlayerLogic::CurrentPlayer(); }
  static bool ClientHasInBag(const std::string& id) {
    return std::ranges::any_of(Me().clubItems, [&](const ClubItem& club) { return club.id == id && club.isEquipped; });
  }
  std::optional<ClubItemData> ServersClub(const std::string& id) {
    const auto request = New<GetInventoryRequest>();
    Send(request);
    const auto& clubs = request->response->clubItems;
    const auto found = std::ranges::find(clubs, id, &ClubItemData::clubId);
    return found == clubs.end() ? std::nullopt : std::optional(*found);
  }
  bool ServerHasInBag(const std::string& id) { return ServersClub(id).value_or(ClubItemData()).isInBag; }
  Guid IdOf(const std::string& gameObjectId);
  void Buy(const std::string& gameObjectId);  // by request, without a screen
  void Rent(const std::string& gameObjectId);
  void RentForCoins(const std::string& gameObjectId);

  template <class T>
  void AwaitNo() {
    RunUntil([&] { return !Find<T>(); });
  }
  bool Shows(const std::string& text) {
    return std::ranges::any_of(world.Root()->FindAllInChildren<Label>(), [&](Label* label) {
      return label->Text().find(text) != std::string::npos && label->AlphaOnScreen() > 0;
    });
  }
  void AwaitText(const std::string& text) {
    SCOPED_TRACE(text);
    RunUntil([&] { return Shows(text); });
  }
  // Clicks this object, even if others have the same name.
  void ClickOn(GameObject* object) {
    ASSERT_TRUE(object);
    const Ref<GameObject> kept(object);
    RunUntil([&] { return UiInput::Click(kept); });
    Pass(0.1);
  }
  void PressBackKey() { PressKey(KeyCode::Escape); }
  void Show(const std::string& name) {
    Pass(1);
    Photograph(name);
  }
};

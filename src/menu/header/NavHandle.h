#pragma once
#include <memory>
#include <string>
#include <vector>

#include "engine/draw/Color.h"
#include "engine/object/Event.h"
#include "engine/object/GameObject.h"

// Player data in the header. `All` is a separate value, not a combination of bits.
enum class PlayerDataFlags : unsigned {
  None = 0,
  All = 1,
  NationsFlag = 2,  // for members of the VIP club
  TimerAndPasses = 8,
  SoftCurrency = 16,
  HardCurrency = 32,
  Profile = 64,
  Buffs = 128,
  Level = 256,
  Tier = 512,
};
constexpr PlayerDataFlags operator|(PlayerDataFlags one, PlayerDataFlags other) {
  return PlayerDataFlags(unsigned(one) | unsigned(other));
}
constexpr bool Shows(PlayerDataFlags flags, PlayerDataFlags part) {
  return flags == PlayerDataFlags::All || (unsigned(flags) & unsigned(part)) == unsigned(part);
}

enum class HeaderMode { Main, Sub, Hide, Destroy };

// How the header looks while a screen is in front. `HeaderEntry` shows the handle as long as the screen exists.
//   handle = HeaderCommand::TemplateCurrencyAndPasses();
//   handle->Init("Friends.Header", HeaderMode::Sub);
//   handle->onBackButton.Add(this, &FriendsCommand::Exit);
//   HeaderEntry::Show(this, handle);
struct NavHandle : std::enable_shared_from_this<NavHandle> {
  // An object that is placed into a slot of the small header. The header's template names the slots.
  struct Widget {
    Weak<GameObject> object;
    std::string target;
  };

  explicit NavHandle(PlayerDataFlags profileData = PlayerDataFlags::All) : profileData(profileData) {}
  void Init(const std::string& key, HeaderMode headerMode);  // in the usual colour
  void Init(const std::string& key, HeaderMode headerMode, const Color& color);
  void SetSubheader(const std::string& key);  // shows at once
  // Adds one of the buttons in `HeaderLogic` to the small header.
  void CreateButton(const std::string& name, Object* owner, std::function<void()> action);

  PlayerDataFlags profileData;
  HeaderMode mode = HeaderMode::Main;
  bool weeklyRewards = true;              // in the big header
  bool apparelStore = false;              // its button, in the big header
  std::string headerLine, subheaderLine;  // of the small header, already translated
  Color swooshColor = colors::Black;
  bool backButtonActive = true;
  bool forceFullAnimation = false;  // also between two small headers
  bool showButton = false;          // the one made from `buttonPrefab`
  std::string buttonPrefab;
  std::vector<Widget> widgets;

  // Handlers added before the handle is shown replace the header's defaults: buying coins or credits, and opening the
  // club.
  Event<void()> onSoftCurrency, onHardCurrency, onCountryClubButton;
  Event<void()> onBackButton, onHeaderButton, onApparelStore;
};
using NavHandlePtr = std::shared_ptr<NavHandle>;

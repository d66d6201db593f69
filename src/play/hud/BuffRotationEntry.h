#pragma once
#include "play/hud/BuffHeaderCCEntry.h"
#include "shop/gear/PowerUpItem.h"
#include "shop/gear/sponsors/SponsorshipHeaderBuffEntry.h"
#include "ui/widgets/Animated.h"

// Shows the player's temporary advantages in rotation: experience boosts, the membership, a sponsor, better gear.
class BuffRotationEntry final : public TemplateParts {
 public:
  Event<void()> OnChanged;  // the set of shown buffs has changed

  void Init();
  void InitForHUD();  // also shows the game's club pass, and hides the sponsor's remaining time
  bool HasEntries() const { return !shown.empty(); }

 private:
  struct Buff {
    std::string iconUrl;
    std::optional<DateTime> end;
    std::optional<PowerUpItem> powerUp;
    bool isSponsor = false, isClubPass = false, hasEnded = false;
    bool operator==(const Buff& other) const {
      return iconUrl == other.iconUrl && end == other.end && isClubPass == other.isClubPass &&
             hasEnded == other.hasEnded;
    }
  };
  std::vector<Buff> Current() const;
  void Enabled() override { StartRotary(); }
  void StartRotary();  // the dial stops whenever the strip is hidden
  void Show(const Buff& buff);

  Part<RotaryDial> rotary{this, "rotary"};
  Part<SponsorshipHeaderBuffEntry> buffTemplate{this, "buffTemplate"};
  Part<BuffHeaderCCEntry> ccPassTemplate{this, "ccPassTemplate"};
  std::vector<Buff> shown;
  bool isInHud = false;
};

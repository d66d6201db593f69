#pragma once
#include "play/hud/BuffHeaderCCEntry.h"
#include "shop/gear/PowerUpItem.h"
#include "shop/gear/sponsors/SponsorshipHeaderBuffEntry.h"
#include "ui/widgets/Animated.h"

// What helps the player for a time, one after the other: boosts of experience, the membership, a sponsor, better gear.
class BuffRotationEntry final : public TemplateParts {
 public:
  Event<void()> OnChanged;  // others are shown than before

  void Init();        // with those of now
  void InitForHUD();  // with the club pass of the game first, and without the time that a sponsor has left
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
  void StartRotary();  // it stops whenever the strip is out of sight
  void Show(const Buff& buff);

  Part<RotaryDial> rotary{this, "rotary"};
  Part<SponsorshipHeaderBuffEntry> buffTemplate{this, "buffTemplate"};
  Part<BuffHeaderCCEntry> ccPassTemplate{this, "ccPassTemplate"};
  std::vector<Buff> shown;
  bool isInHud = false;
};

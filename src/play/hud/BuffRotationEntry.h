#pragma once
#include "shop/gear/PowerUpItem.h"
#include "shop/gear/SponsorshipHeaderBuffEntry.h"
#include "ui/widgets/Animated.h"

// What helps the player for a time, one after the other: boosts of experience, the membership, a sponsor, better gear.
class BuffRotationEntry final : public TemplateParts {
 public:
  Event<void()> OnChanged;  // others are shown than before

  void Init();  // with those of now
  bool HasEntries() const { return !shown.empty(); }

 private:
  struct Buff {
    std::string iconUrl;
    std::optional<DateTime> end;
    std::optional<PowerUpItem> powerUp;
    bool isSponsor = false;
    bool operator==(const Buff& other) const { return iconUrl == other.iconUrl && end == other.end; }
  };
  static std::vector<Buff> Current();
  void Enabled() override { StartRotary(); }
  void StartRotary();  // it stops whenever the strip is out of sight
  void Show(const Buff& buff);

  Part<RotaryDial> rotary{this, "rotary"};
  Part<SponsorshipHeaderBuffEntry> buffTemplate{this, "buffTemplate"};
  std::vector<Buff> shown;
};

#pragma once
#include <memory>

#include "core/terms/Tier.h"
#include "engine/data/XmlFields.h"
#include "engine/object/ProcessWide.h"

// Which recordings stand for what happens in the game: "Sound.xml". An event names an asset, an asset several clips
// that take turns by chance.
struct SoundConfig {
  static constexpr const char* XmlName = "sounds";
  NESTED_ENUM(SoundEventType, Swing, Ball, Velmora, GUI)

  struct SoundAsset {
    std::string id;
    std::vector<std::string> classIds;  // the clips
    void Fields(XmlFields& f);
  };
  struct SoundAssetGroup {
    std::string resourcePath;  // stands right before a clip's name
    std::vector<SoundAsset> soundAssets;
    void Fields(XmlFields& f);
  };
  struct SoundEvent {
    std::string id, assetId;
    void Fields(XmlFields& f);
  };
  struct SoundSkin {
    SoundEventType soundEventType = SoundEventType::Swing;
    std::vector<SoundEvent> soundEvents;
    void Fields(XmlFields& f);
  };
  struct VoiceAsset {
    std::string id;
    float chances = 0;  // from 0 to 1
    std::vector<std::string> classIds, tierIds;
    bool ContainsTier(Tier tier) const;
    void Fields(XmlFields& f);
  };
  struct SoundVoiceOver {
    bool forcePlay = false;  // leaves nothing to chance
    std::vector<VoiceAsset> voiceAssets;
    void Fields(XmlFields& f);
  };

  std::vector<SoundAssetGroup> soundAssetGroups;
  std::vector<SoundSkin> soundSkins;
  SoundVoiceOver soundVoiceEvents;

  const SoundSkin* FindSoundSkin(SoundEventType type) const;
  const SoundEvent* FindSoundEvent(SoundEventType type, std::string_view eventId) const;
  const VoiceAsset* FindVoiceEvent(Tier tier, std::string_view eventId) const;
  void Fields(XmlFields& f);

  static inline ProcessWide<std::shared_ptr<const SoundConfig>> instance;  // none until it is loaded
};

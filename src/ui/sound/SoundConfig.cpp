/*
 * Reads the sound configuration from XML and searches it. The Fields methods tie attributes and
 * nested lists to members, from the root down to single assets and events. The lookups return
 * pointers into this object's own lists, or null, so a result is valid only while the
 * configuration lives.
 */
#include "ui/sound/SoundConfig.h"

#include <algorithm>

#include "engine/data/FindFirst.h"
#include "engine/data/Text.h"

// The returned reader keeps a reference to `list`, which must still exist when the attribute is
// read. The text "a,b" replaces the list with two entries.
static auto InParts(std::vector<std::string>& list) {
  return [&list](const std::string& text) { list = Split(text, ","); };
}

void SoundConfig::SoundAsset::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("classId", InParts(classIds));
}
void SoundConfig::SoundAssetGroup::Fields(XmlFields& f) {
  f.Attribute("resourcePath", resourcePath);
  f.List("soundAssets", "soundAsset", soundAssets);
}
void SoundConfig::SoundEvent::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("assetId", assetId);
}
void SoundConfig::SoundSkin::Fields(XmlFields& f) {
  f.Attribute("id", soundEventType);
  f.List(nullptr, "soundEvent", soundEvents);
}
void SoundConfig::VoiceAsset::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("chances", chances);
  f.Attribute("classId", InParts(classIds));
  f.Attribute("tier", InParts(tierIds));
}
void SoundConfig::SoundVoiceOver::Fields(XmlFields& f) {
  f.Attribute("forcePlay", forcePlay);
  f.List("soundVoices", "voiceAsset", voiceAssets);
}
void SoundConfig::Fields(XmlFields& f) {
  f.List("soundAssetGroups", "soundAssetGroup", soundAssetGroups);
  f.List("soundSkins", "soundSkin", soundSkins);
  f.Element("soundVoiceOver", soundVoiceEvents);
}

bool SoundConfig::VoiceAsset::ContainsTier(Tier tier) const {
  // Tiers are compared as text, so an entry in the XML must be spelled exactly as NameOf gives it.
  return std::ranges::find(tierIds, NameOf(tier)) != tierIds.end();
}

const SoundConfig::SoundSkin* SoundConfig::FindSoundSkin(SoundEventType type) const {
  return FindFirst(soundSkins, [&](const SoundSkin& skin) { return skin.soundEventType == type; });
}
const SoundConfig::SoundEvent* SoundConfig::FindSoundEvent(SoundEventType type, std::string_view eventId) const {
  const SoundSkin* skin = FindSoundSkin(type);
  // The search stays within one skin, so the same event id can name different assets under GUI and
  // Ball.
  return skin ? FindFirst(skin->soundEvents, [&](const SoundEvent& event) { return event.id == eventId; }) : nullptr;
}
const SoundConfig::VoiceAsset* SoundConfig::FindVoiceEvent(Tier tier, std::string_view eventId) const {
  // An id alone isn't enough: assets may share one if their tiers differ, and the first match
  // wins.
  return FindFirst(soundVoiceEvents.voiceAssets,
                   [&](const VoiceAsset& asset) { return asset.id == eventId && asset.ContainsTier(tier); });
}

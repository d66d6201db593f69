/*
 * Maps the XML of level and tier notices to their structs, with Fields methods that bind names in
 * the reply to members. Plain values are attributes of the notice, while the definitions, with
 * their item lists, go through ReadDefinition. A definition in an attribute that can't be read is
 * left empty, and the other fields of the notice are kept.
 */
#include "progression/levels/LevelMessages.h"

#include "engine/object/Log.h"

// The server sends a definition as an element, or as escaped text in an attribute, which takes precedence.
template <class T>
static void ReadDefinition(XmlFields& f, const char* name, std::optional<T>& definition) {
  f.Element(name, definition);
  f.Attribute(name, [&](const std::string& text) {
    const std::string root = T::XmlName;
    // An empty attribute keeps what the element gave.
    if (text.empty()) return;
    try {
      // XML needs a single root, so the text is wrapped in one and may hold several elements side
      // by side.
      definition = ParseXml<T>("<" + root + ">" + text + "</" + root + ">");
    } catch (const XmlParseException& error) {
      // Don't fail: the notice can still be shown, and the reply contains other data.
      Log(LogLevel::Warning, "The " + std::string(name) + " of a notice can't be read: " + error.what());
      // Clears a definition read from the element as well.
      definition.reset();
    }
  });
}

void NewLevelMessage::Fields(XmlFields& f) {
  f.Attribute("MessageId", messageId);
  f.Attribute("Level", level);
  f.Attribute("Experience", experience);
  f.Attribute("ExperienceRequiredThisLevel", experienceRequiredThisLevel);
  f.Attribute("ExperienceRequiredNextLevel", experienceRequiredNextLevel);
  ReadDefinition(f, "LevelData", levelData);
  ReadDefinition(f, "NextLevelData", nextLevelData);
}

void NewLevelMessage::LevelDef::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("xpRequired", xpRequired);
  f.Attribute("creditsAwarded", creditsAwarded);
  f.Attribute("coinsAwarded", coinsAwarded);
  f.List("gifts", "item", gifts);
  f.List("unlocks", "item", unlocks);
  f.List("featured", "item", featured);
  f.List("rentals", "item", rentals);
  f.List("coingear", "item", coingear);
}

void NewTierMessage::Fields(XmlFields& f) {
  f.Attribute("MessageId", messageId);
  f.Attribute("DisplayName", displayName);
  // The credits of a tier come from the notice itself, so they survive an unreadable TierData.
  // Those of a level are part of its LevelDef.
  f.Attribute("Credits", credits);
  ReadDefinition(f, "TierData", tierData);
}

void NewTierMessage::TierDef::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.List("unlocks", "item", unlocks);
}

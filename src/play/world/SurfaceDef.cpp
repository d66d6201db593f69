/*
 * Ties a kind of ground and its rules to XML, and finds the class of a surface through the
 * repository.
 */
#include "play/world/SurfaceDef.h"

#include "engine/data/Text.h"

std::string SurfaceClassOf(std::string_view surfaceId) {
  const auto surface = SurfaceDefRepository::Find(surfaceId);
  return surface ? surface->surfaceGameParams.surfaceClass : "";
}

void SurfaceDef::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("color", color);
  f.Element("surfaceGameParams", surfaceGameParams);
}

void SurfaceDef::SurfaceGameParams::Fields(XmlFields& f) {
  // The field can't be called `class` like the attribute, as that is a C++ keyword.
  f.Attribute("class", surfaceClass);
  f.Attribute("penalty", penalty);
  f.Attribute("flightAdj", flightAdj);
  f.Attribute("hideBall", hideBall);
  f.Attribute("lostBall", lostBall);
  f.Attribute("noAudio", noAudio);
  f.Attribute("noMessaging", noMessaging);
  f.Attribute("scoreLabel", scoreLabel);
  f.Attribute("lieLabel", lieLabel);
  f.Attribute("defaultClubCondition", defaultClubCondition);
  f.Attribute("audioGroup", audioGroup);
  f.Attribute("lieGroup", lieGroup);
  f.Attribute("stencil", stencil);
  f.Attribute("divotId", divotId);
  // A comma separates the names, and each adds one entry in its order. Empty text is handled
  // before `Split`, so it means no swing types. The first unreadable name ends the loop and makes
  // the result false.
  f.Attribute("swingTypes", [this](const std::string& text) {
    const auto names = text.empty() ? std::vector<std::string>() : Split(text, ",");
    return std::all_of(names.begin(), names.end(),
                       [this](const std::string& name) { return ReadText(name, swingTypes.emplace_back()); });
  });
}

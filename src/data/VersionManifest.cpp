/*
 * Reads versions for path prefixes and builds request URLs from them: the version found for a URL
 * is either appended as a query or put in front as a folder.
 */
#include "data/VersionManifest.h"

#include "engine/data/Text.h"

void VersionManifest::Fields(XmlFields& f) {
  f.Attribute("mode", [this](const std::string& text) {
    // Any other text also selects Query, but is reported as invalid by the result.
    mode = text == "path" ? Mode::Path : Mode::Query;
    return mode == Mode::Path || text == "query";
  });
  f.Attribute("pathPrefix", pathPrefix);
  f.List(nullptr, "file", files);
}
void VersionManifest::File::Fields(XmlFields& f) {
  f.Attribute("url", url);
  f.Attribute("version", version);
}

std::optional<std::string> VersionManifest::GetVersion(const std::string& url) const {
  const std::string path = ToLower(url);
  const File* best = nullptr;
  for (const File& file : files) {
    // Among equal prefixes the later entry wins. With "img/" and "img/flags/", the URL
    // "IMG/Flags/nz.png" gets the second version.
    if (path.starts_with(file.url) && (!best || file.url.size() >= best->url.size())) best = &file;
  }
  return best ? std::optional(best->version) : std::nullopt;
}
std::string VersionManifest::GetVersionUrl(const std::string& url) const {
  const auto version = GetVersion(url);
  if (!version) return url;
  if (mode == Mode::Query) return url + "?version=" + *version;
  // Prefix "/v/", version "7" and "a.png" give "v/7/a.png". For an empty prefix the search returns
  // npos, which min limits to a valid position.
  return pathPrefix.substr(std::min(pathPrefix.find_first_not_of('/'), pathPrefix.size())) + *version + "/" + url;
}

#include "services/AmplitudeManager.h"

#include "core/NotBuilt.h"

namespace AmplitudeManager {
void Create() { NotBuilt("analytics"); }
void StartAnonymousSession() {}
void StartSession(std::int64_t) {}

// Until there is a client, events are lines of the log.
void CustomEvent(const std::string& name, const std::string& folder, const std::string& subfolder,
                 const std::string& subfolder2, std::optional<std::int64_t> value,
                 const std::map<std::string, std::string>& data) {
  std::string text = name;
  const auto add = [&](const char* key, const std::string& part) {
    if (!part.empty()) text += std::string(" ") + key + "=" + part;
  };
  add("st1", folder);
  add("st2", subfolder);
  add("st3", subfolder2);
  if (value) add("v", std::to_string(*value));
  for (const auto& [key, part] : data) add(key.c_str(), part);
  Log(LogLevel::Debug, text, "analytics");
}
}  // namespace AmplitudeManager

#pragma once
#include <stdexcept>
#include <string>

#include "engine/object/Scenes.h"

// All scenes are loaded through these functions, which keep track of the ones that are still loading.
namespace JexSceneManager {
// Thrown when the requested scene is already loading.
struct JexSceneManagerException : std::runtime_error {
  using runtime_error::runtime_error;
};

void Init();
bool IsLevelLoading();

GameObject* LoadScene(const std::string& name, Scenes::Mode mode);
GameObject* LoadScene(int number, Scenes::Mode mode);
Ref<Scenes::Loading> LoadSceneAsync(const std::string& name, Scenes::Mode mode);
Ref<Scenes::Loading> LoadSceneAsync(int number, Scenes::Mode mode);
// `source` names the caller in the breadcrumbs: "FrontEndCommand.RunInternal".
Routine LoadAndWaitForScene(std::string name, std::string source, Scenes::Mode mode = Scenes::Mode::Single);
Routine LoadAndWaitForScene(int number, std::string source, Scenes::Mode mode = Scenes::Mode::Single);

inline GameObject* GetActiveScene() { return Scenes::Active(); }
inline GameObject* GetSceneByName(std::string_view name) { return Scenes::Find(name); }
}  // namespace JexSceneManager

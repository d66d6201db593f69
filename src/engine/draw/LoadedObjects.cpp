#ifndef NDEBUG
#include "engine/draw/LoadedObjects.h"

// Never destroyed, because some textures and meshes outlive the other statics.
template <class T>
static std::vector<T*>& LoadedOnes() {
  static auto* const all = new std::vector<T*>;
  return *all;
}

const std::vector<Texture*>& AllTextures() { return LoadedOnes<Texture>(); }
const std::vector<Mesh*>& AllMeshes() { return LoadedOnes<Mesh>(); }

void NoteLoaded(Texture* made) { LoadedOnes<Texture>().push_back(made); }
void NoteLoaded(Mesh* made) { LoadedOnes<Mesh>().push_back(made); }
void NoteGone(Texture* ended) { std::erase(LoadedOnes<Texture>(), ended); }
void NoteGone(Mesh* ended) { std::erase(LoadedOnes<Mesh>(), ended); }
#endif

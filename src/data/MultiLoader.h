#pragma once

// The progress overlay that all loading shares.
namespace MultiLoader {
inline void HideAll() {}  // nothing shows it yet
inline void ShowAll() {}
inline void DestroySharedMultiLoader() {}
}  // namespace MultiLoader

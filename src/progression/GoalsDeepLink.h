/*
 * Defines a link without data; its type alone says where it leads.
 */
#pragma once
#include "core/deeplinks/DeepLink.h"

struct GoalsDeepLink : DeepLink {};

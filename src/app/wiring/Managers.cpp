/*
 * Creates the managers in the order of managers.inc; a tag listed later is not yet assigned while
 * an earlier constructor runs.
 */
#include "Managers.h"

void GameManager::MakeManagers() {
#define MANAGER(tag, type) managers.push_back(tag = new type(*this));
#include "managers.inc"
#undef MANAGER
}

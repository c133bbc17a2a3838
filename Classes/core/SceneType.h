/*
 * Writes out each scene's number, so that inserting or moving an entry leaves the others as they
 * are. The values jump from 17 to 20 and from 23 to 253, so they do not serve as a dense index.
 */
#pragma once

// The numbers of the scenes, shared with scripts. They never change.
enum SceneType : int {
    SceneType_None = 0,
    SceneType_Welcome = 1,
    SceneType_Login = 2,
    SceneType_New = 3,
    SceneType_Loading = 4,
    SceneType_Home = 5,
    SceneType_World = 6,
    SceneType_Copy = 7,
    SceneType_Arena = 8,
    SceneType_Formation = 9,
    SceneType_Bug = 10,
    SceneType_Download = 11,
    SceneType_Boss = 12,
    SceneType_LockEvilTower = 13,
    SceneType_Land = 14,
    SceneType_FangXian = 15,
    SceneType_GlobalServerBattle = 16,
    SceneType_DianFengDouJian = 17,
    SceneType_Version = 20,
    SceneType_Packet = 21,
    SceneType_Install = 22,
    SceneType_Permission = 23,
    SceneType_GMSDK = 253,
    SceneType_LuaScene = 254,
};

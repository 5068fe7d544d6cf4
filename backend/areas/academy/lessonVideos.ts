/*
 * Answers requests for lesson videos: finds the caller by cookie, checks role and lesson, then
 * sends the file from disk. The handler's result tells whether the request was meant for it.
 */
import { existsSync } from 'node:fs'
import { basename, extname, join } from 'node:path'
import { hasRole } from '@/records'
import { mayWatchVideo } from '@/records/academy'
import { callerByCookie } from '@backend/areas/files'
import { sendFromDisk } from '@backend/areas/files/downloads'
import type { Handler } from '@backend/engine/connections/server'
import type { Service } from '@backend/engine/service'
import { lessonsPath } from './samples'

const samples = 'backend/areas/academy/lessons'

/**
 * Sends a lesson's video to professionals who may watch it: the operator's own from the data folder, or else the
 * sample.
 */
export function lessonVideos(service: Service): Handler {
  const { academy, dataDir } = service.settings
  return async (request, response) => {
    const { url = '' } = request
    if (!url.startsWith(lessonsPath)) return false
    const { user, professional } = callerByCookie(service, request)
    const isOpen = hasRole(user, 'professional') && mayWatchVideo(professional, academy.courses, url)
    const name = basename(url)
    // The data folder comes first, so an operator's file replaces a sample of the same name. A
    // closed lesson and a missing file both end in 404.
    const path = isOpen && [join(dataDir, 'lessons', name), join(samples, name)].find(existsSync)
    // With `no-cache` a browser must ask again before reusing a video, which repeats the check
    // above.
    response.setHeader('cache-control', 'private, no-cache')
    if (path) await sendFromDisk(path, `video/${extname(name).slice(1)}`, name, request, response)
    else response.writeHead(404).end()
    return true
  }
}
